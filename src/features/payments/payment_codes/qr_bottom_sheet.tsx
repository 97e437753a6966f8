import { useState } from 'preact/hooks'
import { type Handle, pageStack } from '../../../app/page_stack'
import { AssetImage } from '../../../assets/asset_image'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import { Spoken } from '../../../common/ui/spoken'
import type { GatewayList } from './gateway_list'
import './qr_bottom_sheet.css'
import { QRCodeController } from './qr_code_controller'

const instruction = 'আপনি কোন ব্যাংকে পেমেন্ট নিতে চান সিলেক্ট করুন।'

export class QRBottomSheet {
  /** Lets the user choose who makes the payment code; nothing when the sheet is closed. */
  static qrItemList(): Promise<GatewayList | undefined> {
    return pageStack.openDialog<GatewayList>(sheet => <GatewaySheet sheet={sheet} />, {
      shape: 'sheet',
      tapOutside: 'closes',
      class: 'qr-bottom-sheet',
      label: instruction,
    }).result
  }
}

function GatewaySheet({ sheet }: { sheet: Handle<GatewayList> }) {
  const [gateways] = useState(() => new QRCodeController().getQrGateway(sheet))
  return (
    <>
      <div class="qr-bottom-sheet-head">
        <h2>{instruction}</h2>
        <IconButton
          path="assets/images/cross_button.svg"
          label={Spoken.close}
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
              class="qr-bottom-sheet-row"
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
