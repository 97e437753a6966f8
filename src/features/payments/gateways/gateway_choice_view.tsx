import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { SelectableGateway } from '../data/gateway_choice_repository'
import { OneLineBar } from '../parts/one_line_bar'
import { GatewayChoiceState } from './gateway_choice_state'
import './gateway_choice_view.css'

/** Lets the owner choose the gateway to apply for. */
export function GatewayChoice() {
  const state = usePageState('ScreenPgwSelectionList', page => new GatewayChoiceState(page))
  return (
    <Page bar={<OneLineBar title="পেমেন্ট সার্ভিস সেট-আপ" />}>
      <LoadedView of={state.gateways} placeholder={<ListShimmer type="transaction" count={3} />}>
        {gateways => (
          <div class="gateway-choice">
            <h2>পেমেন্ট সার্ভিস সিলেক্ট করুন</h2>
            <p>
              প্রয়োজনীয় পেমেন্ট গেটওয় নির্বাচন করে আবেদন সম্পন্ন করুন। পরবর্তীতে প্রয়োজন অনুযায়ী অন্য গেটওয়ে গুলো সচল করতে
              পারবেন
            </p>
            {gateways.map(gateway => (
              <GatewayRow key={gateway.key} gateway={gateway} onClick={() => state.select(gateway)} />
            ))}
          </div>
        )}
      </LoadedView>
    </Page>
  )
}

function GatewayRow({ gateway, onClick }: { gateway: SelectableGateway; onClick: () => void }) {
  return (
    <button type="button" class="link-row gateway-choice-row" onClick={onClick}>
      {gateway.key === 'ssl' && <span class="gateway-choice-badge">সর্বাধিক ব্যবহৃত</span>}
      <NetworkImage url={gateway.icon} width="10vw" height="10vw" />
      <b>{gateway.name_bn}</b>
      <AssetImage path="assets/icons/arrow_forward.svg" />
    </button>
  )
}
