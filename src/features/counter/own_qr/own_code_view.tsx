import { useMemo } from 'preact/hooks'
import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { Button } from '../../../common/ui/buttons/button'
import { IconMenuButton } from '../../../common/ui/buttons/icon_menu'
import { NetworkImage } from '../../../common/ui/images/network_image'
import { Labels } from '../../../common/ui/labels'
import { LoadedView } from '../../../common/ui/loaded_view'
import type { OwnCode } from './own_code'
import './own_qr.css'
import { freshPicture, OwnCodeState } from './own_code_state'

export function OwnCodeView({ amount }: { amount: number }) {
  const state = usePageState('QRCodeView', page => new OwnCodeState(page, amount))
  const menu = [
    { title: 'QR কোড পরিবর্তন করুন', icon: 'assets/images/edit_pen.svg', open: state.goToQrCodeChangePage },
    { title: 'QR কোড শেয়ার করুন', icon: 'assets/images/sell_register_menu_icon.svg', open: state.shareQrCode },
  ]
  return (
    <Page title={<span role="img" aria-label={Labels.qrCode} />} actions={<IconMenuButton entries={menu} />}>
      <LoadedView of={state.code}>{code => <Collection code={code} state={state} />}</LoadedView>
    </Page>
  )
}

function Collection({ code, state }: { code: OwnCode; state: OwnCodeState }) {
  const { account_type: type, image } = code
  const picture = useMemo(() => freshPicture(image), [image])
  return (
    <div class="own-qr">
      <p class="own-qr-request">আপনার QR কোডটি স্ক্যান করে কাস্টমারকে টাকা পরিশোধ করতে অনুরোধ করুন</p>
      <dl class="own-qr-band">
        <div>
          <dt>অ্যাকাউন্টের ধরণ</dt>
          <dd>{type?.bn}</dd>
        </div>
        <div>
          <dt>টাকার পরিমাণ</dt>
          <dd>{state.amount}</dd>
        </div>
      </dl>
      <div class="own-qr-picture">
        <NetworkImage url={picture} width="calc(100% - 2px)" height={300} label={Labels.qrCode} />
      </div>
      <Button text="সম্পন্ন হয়েছে" onClick={state.confirmPayment} />
      <button type="button" class="own-qr-link" onClick={state.cancel}>
        বাতিল করুন
      </button>
    </div>
  )
}
