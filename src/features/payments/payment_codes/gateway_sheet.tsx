import { useState } from 'preact/hooks'
import { type Handle, pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { Labels } from '../../../common/ui/labels'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { PaymentFailures } from '../parts/payment_failures'
import type { CodeGateway } from './code_gateway'
import './gateway_sheet.css'
import { PaymentCodeRepository } from './payment_code_repository'

const instruction = 'আপনি কোন ব্যাংকে পেমেন্ট নিতে চান সিলেক্ট করুন।'

/** Lets the owner choose who makes the payment code. Resolves with undefined if the sheet is closed. */
export function chooseCodeGateway(): Promise<CodeGateway | undefined> {
  return pageStack.openDialog<CodeGateway>(sheet => <GatewaySheet sheet={sheet} />, {
    shape: 'sheet',
    tapOutside: 'closes',
    class: 'gateway-sheet',
    label: instruction,
  }).result
}

function GatewaySheet({ sheet }: { sheet: Handle<CodeGateway> }) {
  const [gateways] = useState(() =>
    new PaymentFailures(sheet).loaded(() => new PaymentCodeRepository().getGateways()),
  )
  return (
    <>
      <div class="gateway-sheet-head">
        <h2>{instruction}</h2>
        <IconButton
          path="assets/images/cross_button.svg"
          label={Labels.close}
          size={18}
          onClick={() => sheet.close()}
        />
      </div>
      <LoadedView of={gateways} placeholder={<ListShimmer type="category" count={2} />}>
        {rows =>
          rows.map(gateway => (
            <button
              key={gateway.method_name}
              type="button"
              class="link-row gateway-sheet-row"
              onClick={() => sheet.close(gateway)}
            >
              <GatewayIcon url={gateway.icon} />
              {gateway.name_bn}
            </button>
          ))
        }
      </LoadedView>
    </>
  )
}

function GatewayIcon({ url }: { url: string | undefined }) {
  const standIn = <AssetImage path="assets/images/qr_default.svg" />
  return <NetworkImage url={url} width={50} height={25} loading={standIn} failed={standIn} />
}
