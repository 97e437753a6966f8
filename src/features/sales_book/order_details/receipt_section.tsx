import { useGuardedTap } from '../../../common/ui/buttons/use_guarded_tap'
import type { ReceiptActions } from './receipt_actions'
import { TwoActions } from './two_actions'

export function ReceiptSection({ receipts }: { receipts: ReceiptActions }) {
  const sendSms = useGuardedTap(() => receipts.sendSms())
  return (
    <section>
      <TwoActions
        left={{ label: 'রিসিপ্ট প্রিন্ট', icon: 'assets/images/printer.svg', onClick: receipts.printing.print }}
        right={{ label: 'SMS করুন', icon: 'assets/images/sms.svg', onClick: sendSms }}
      />
    </section>
  )
}
