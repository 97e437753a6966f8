import { useLayoutEffect, useRef } from 'preact/hooks'
import { Page } from '../../../app/page'
import type { ScreenArguments } from '../../../app/screens'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { realText } from '../../../common/api/json_text'
import { bengaliDigits } from '../../../common/formats/amounts'
import { Button } from '../../../common/ui/buttons/button'
import { IconButton } from '../../../common/ui/buttons/icon_button'
import { FittedText } from '../../../common/ui/fitted_text'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { Labels } from '../../../common/ui/labels'
import type { FetchedPicture } from './fetched_picture'
import './payment_code_view.css'
import { PaymentCodeState } from './payment_code_state'
import { QrSymbol } from './qr_symbol'

/** Shows the payment code. The saved file contains everything above the buttons. */
export function PaymentCodePage(payment: ScreenArguments<'QRDetails'>) {
  const state = usePageState('QRDetails', page => new PaymentCodeState(page, payment))
  const content = useRef<HTMLDivElement>(null)
  const amountLine = useRef<HTMLParagraphElement>(null)
  // Scrolls until the whole code is visible on a small phone too, since the customer scans it at once.
  useLayoutEffect(() => amountLine.current!.scrollIntoView({ block: 'nearest' }), [])
  const { gateway, code, amount, orderId, customer } = payment
  return (
    <Page
      title="QR code"
      backAction="closes"
      footer={<SaveButtons onSave={isShared => state.savePdf(content.current!, isShared)} />}
    >
      <div ref={content} class="payment-code-view">
        <div class="payment-code-view-people">
          <Person
            heading="Merchant Info"
            name={state.partner.value.name}
            phone={state.partner.value.mobile}
          />
          <Person
            heading="Customer Info"
            picture={state.customerPicture}
            name={customer.name}
            phone={customer.phoneNumber}
          />
        </div>
        <div class="payment-code-view-code">
          <Picture of={state.gatewayPicture} standIn="assets/images/qr_default.svg" width={98} height={37} />
          <b>{`${gateway.name_bn ?? ''} QR কোড`}</b>
          <p class="can-copy">{`A/C No: ${code.mtb_account_number ?? ''}`}</p>
          <div class="payment-code-view-id">
            <p class="can-copy">{`QR কোড: ${code.qr_id ?? ''}`}</p>
            <IconButton path="assets/images/copy.svg" label={Labels.copy} size={18} onClick={state.copyId} />
          </div>
          <i class="payment-code-view-divider" />
          <div class="payment-code-view-symbol">
            <AssetImage path="assets/images/four_angle.png" width="100%" height="100%" cover />
            <QrSymbol text={code.qr_code} size={240} />
          </div>
        </div>
        <p ref={amountLine} class="payment-code-view-amount">
          ৳{bengaliDigits(realText(amount))}
        </p>
        <p class="can-copy">{`Order ID: ${orderId}`}</p>
        <p class="payment-code-view-hint">যে কোন ব্যাংকের অ্যাপ থেকে কিউ আর কোড স্ক্যান করে পেমেন্ট করুন</p>
        <p class="payment-code-view-maker">
          Powered by
          <AssetImage path="assets/images/ledgrin_horizontal.png" width={124} height={32} label="Ledgrin" />
        </p>
      </div>
    </Page>
  )
}

interface PersonProps {
  heading: string
  picture?: FetchedPicture
  name: string | undefined
  phone: string | undefined
}

function Person({ heading, picture, name = '', phone = '' }: PersonProps) {
  return (
    <section class="payment-code-view-person">
      <h2>{heading}</h2>
      <Picture of={picture} standIn="assets/images/pos/person.svg" width={40} height={40} />
      <div>
        <b>
          <FittedText text={name} smallest={0.5} />
        </b>
        <FittedText text={phone} smallest={0.5} />
      </div>
    </section>
  )
}

interface PictureProps {
  of: FetchedPicture | undefined
  standIn: string
  width: number
  height: number
}

function Picture({ of: picture, standIn, width, height }: PictureProps) {
  const placeholder = <AssetImage path={standIn} width="100%" height="100%" />
  return (
    <NetworkImage
      url={picture?.address.value}
      width={width}
      height={height}
      loading={placeholder}
      failed={placeholder}
    />
  )
}

function SaveButtons({ onSave }: { onSave: (isShared: boolean) => void }) {
  return (
    <div class="payment-code-view-buttons">
      <Button text="ডাউনলোড" look="outlined" onClick={() => onSave(false)} />
      <Button text="Share" onClick={() => onSave(true)} />
    </div>
  )
}
