import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { ListShimmer } from '../../../common/ui/list_shimmer'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { PaymentService } from '../data/gateway_repository'
import { OneLineBar } from '../parts/one_line_bar'
import { PercentRing } from '../parts/percent_ring'
import { ServicesState } from './services_state'
import './services_view.css'

/** Lists the payment services with their status. With `isConfigure`, each row opens the credentials. */
export function PaymentServices({ isConfigure }: { isConfigure: boolean }) {
  const state = usePageState('ScreenPaymentServiceList', page => new ServicesState(page, isConfigure))
  return (
    <Page bar={<OneLineBar title="পেমেন্ট সার্ভিস" />}>
      <LoadedView of={state.services} placeholder={<ListShimmer type="transaction" count={3} />}>
        {({ list_banner, payment_gateway_list }) => (
          <div class="services-view">
            {list_banner && <NetworkImage url={list_banner} width="100%" height="30vw" />}
            {payment_gateway_list.map(gateway => (
              <GatewayRow key={gateway.id} gateway={gateway} onClick={() => state.open(gateway)} />
            ))}
          </div>
        )}
      </LoadedView>
    </Page>
  )
}

function GatewayRow({ gateway, onClick }: { gateway: PaymentService; onClick: () => void }) {
  const { key, icon, name_bn, status, completion } = gateway
  return (
    <button type="button" class="white-card link-row services-view-row" onClick={onClick}>
      <NetworkImage url={icon} width="12.5vw" height="10vw" />
      <span class="services-view-name">
        <b>{name_bn}</b>
        <StatusChip status={status} />
      </span>
      {status === 'unregistered' && <PercentRing percent={completion} text={`${completion}%`} />}
      {key !== 'shurjopay' && <AssetImage path="assets/icons/arrow_forward.svg" />}
    </button>
  )
}

const [green, red, grey, yellow, blue] = ['#3CC34F', '#DC3044', '#E6E6E6', '#EEB50B', '#21C1F3']

const unregistered = { label: 'অনিবন্ধিত', color: grey }
const chips = new Map([
  ['active', { label: 'সক্রিয়', color: green }],
  ['inactive', { label: 'নিষ্ক্রিয়', color: red }],
  ['pending', { label: 'এপ্লাইড', color: yellow }],
  ['processing', { label: 'প্রক্রিয়াধীন', color: yellow }],
  ['verified', { label: 'আবেদন সফল', color: blue }],
  ['completed', { label: 'আবেদন সফল', color: blue }],
])

function StatusChip({ status = '' }: { status?: string }) {
  const { label, color } = chips.get(status) ?? unregistered
  return (
    <span class={`services-view-status ${color === grey ? 'pale' : ''}`} style={{ background: color }}>
      {label}
    </span>
  )
}
