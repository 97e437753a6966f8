import type { ComponentChildren } from 'preact'
import { pageStack } from '../../../src/app/page_stack'
import { EmptyView } from '../../../src/common/ui/page_states/empty_view'
import { LoadingView } from '../../../src/common/ui/page_states/loading_view'
import { NoInternetView } from '../../../src/common/ui/page_states/no_internet_view'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { TermsPage } from '../../../src/features/payments/gateways/terms_page'
import { OrderStatus } from '../../../src/features/sales_book/order_status'
import { Specimen, Trigger } from '../gallery'

export const title = 'Empty, loading and offline'

const statuses = ['Pending', 'Processing', 'Declined', 'Shipped', 'Completed', 'Cancelled', 'Returned', '']

export function Section() {
  return (
    <>
      <Screen name="EmptyView">
        <EmptyView
          image="assets/images/empty_box.png"
          message="স্টকে কোন পণ্য নেই!"
          subMessage="প্রয়োজনীয় তথ্য দিয়ে নতুন পণ্য যোগ করুন"
        />
      </Screen>
      <Screen name="NoInternetView">
        <NoInternetView onRetry={() => toasts.showInfo('Retry')} />
      </Screen>
      <Screen name="LoadingView">
        <LoadingView />
      </Screen>
      <Specimen name="OrderStatus">
        {statuses.map(status => (
          <OrderStatus key={status} status={status} />
        ))}
      </Specimen>
      <Trigger
        name="TermsPage"
        onClick={() => pageStack.push(() => <TermsPage url="https://example.com/" />)}
      />
      <Trigger
        name="TermsPage, refused"
        onClick={() => pageStack.push(() => <TermsPage url="javascript:alert(1)" />)}
      />
    </>
  )
}

function Screen({ name, children }: { name: string; children: ComponentChildren }) {
  return (
    <Specimen name={name}>
      <div style={{ height: '400px', overflow: 'auto' }}>{children}</div>
    </Specimen>
  )
}
