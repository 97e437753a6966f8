import type { ComponentChildren } from 'preact'
import { useEffect } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageTitleId } from '../../../app/page_stack_view'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { shortAmountBn } from '../../../common/formats/amounts'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { PageButton } from '../../../common/ui/buttons/page_button'
import { useGuardedTap } from '../../../common/ui/buttons/use_guarded_tap'
import { Labels } from '../../../common/ui/labels'
import { LottieView } from '../../../common/ui/lottie_view'
import { CustomerSection } from '../parts/customer_section'
import { receiptMenu } from '../parts/order_menus'
import { SaleSuccessState } from './sale_success_state'
import './sale_success_view.css'

export function SaleSuccessView({ sale, waitingSaleKey }: ScreenArguments<'PosOrderSuccessView'>) {
  const state = usePageState('PosOrderSuccessView', page => new SaleSuccessState(page, sale, waitingSaleKey))
  const { printing } = state
  useEffect(() => printing.start(), [printing])
  const sendSms = useGuardedTap(() => state.sendReceipt('sms'))
  const { charged, due, customer, isCustomerFixed, isOrderUpdate } = state.sale.value
  const menu = receiptMenu({
    email: () => state.sendReceipt('email'),
    sms: () => state.sendReceipt('sms'),
    download: state.downloadReceipt,
  })
  return (
    <Page
      bar={
        <header class="page-bar sale-success-bar">
          <IconButton path="assets/images/cross_black.svg" label={Labels.close} onClick={state.goBack} />
          <IconMenuButton entries={menu} />
        </header>
      }
      footer={!isOrderUpdate && <PageButton label="নতুন বিক্রি শুরু করুন " onClick={state.startNewSale} />}
    >
      <div class="sale-success-mark">
        <LottieView path="assets/lottie_files/green_checkmark.json" width={200} height={200} />
        <h1 id={usePageTitleId()}>বিক্রয় সম্পন্ন হয়েছে</h1>
      </div>
      <dl class="sale-success-amounts">
        <Amount amount={charged} label="মোট " />
        <Amount amount={Math.abs(due)} label={due < 0 ? 'ফেরত ' : 'বাকি '} />
      </dl>
      <CustomerSection customer={customer} onChange={state.setCustomer} hideActions={isCustomerFixed} />
      <div class="sale-success-row">
        <button type="button" class="sale-success-action" onClick={printing.print}>
          <AssetImage path="assets/images/printer.svg" />
          রিসিপ্ট প্রিন্ট করুন
        </button>
        <button type="button" onClick={state.goToPrinterShop}>
          প্রিন্টার কিনুন
        </button>
      </div>
      <Row icon="assets/images/sms.svg" onClick={sendSms}>
        এসএমএস- এ রিসিপ্ট শেয়ার করুন
      </Row>
      {!isOrderUpdate && (
        <Row icon="assets/images/history.svg" onClick={state.goToHistory}>
          বিক্রির তালিকা দেখুন
        </Row>
      )}
    </Page>
  )
}

function Amount({ amount, label }: { amount: number; label: string }) {
  return (
    <div>
      <dt>{label}</dt>
      <dd>৳ {shortAmountBn(amount)}</dd>
    </div>
  )
}

function Row({
  icon,
  children,
  onClick,
}: {
  icon: string
  children: ComponentChildren
  onClick: () => void
}) {
  return (
    <button type="button" class="sale-success-row sale-success-action" onClick={onClick}>
      <AssetImage path={icon} />
      <span class="sale-success-label">{children}</span>
      <AssetImage path="assets/images/ic_arrow_grey.svg" />
    </button>
  )
}
