import { signal } from '@preact/signals'
import { Button } from '../../../src/common/ui/buttons/button'
import { ButtonBar } from '../../../src/common/ui/buttons/button_bar'
import { PageButton } from '../../../src/common/ui/buttons/page_button'
import { SwitchRow } from '../../../src/common/ui/buttons/switch_row'
import { toasts } from '../../../src/common/ui/toasts/toasts'
import { OneLineBar } from '../../../src/features/payments/parts/one_line_bar'
import { Specimen } from '../gallery'

export const title = 'Buttons and bars'

const tapped = () => toasts.showInfo('Tapped')

export function Section() {
  return (
    <>
      <Specimen name="PageButton">
        <PageButton label="বিল ৳১,২০০.৫০" onClick={tapped} />
      </Specimen>
      <Specimen name="PageButton, grey">
        <PageButton label="আপডেট করুন" enabled={false} onClick={tapped} />
      </Specimen>
      <Specimen name="PageButton, long">
        <PageButton label="আপনার ব্যাবসার নাম ও ঠিকানা সহ সকল তথ্য সেভ করুন" onClick={tapped} />
      </Specimen>
      <Specimen name="ButtonBar">
        <ButtonBar>
          <Button text="রাজি না" look="outlined" onClick={tapped} />
          <Button text="রাজি" onClick={tapped} />
        </ButtonBar>
      </Specimen>
      <Specimen name="Button, each look" onSheet>
        <div style={{ display: 'grid', gap: '12px' }}>
          <Button text="ডিসকাউন্ট যোগ করুন" icon="assets/icons/add_circle.svg" onClick={tapped} />
          <Button text="বাদ দিন" icon="assets/images/ic_cross_circle.svg" look="outlined" onClick={tapped} />
          <Button text="বাদ দিন" isRed onClick={tapped} />
          <Button text="ডিসকাউন্ট যোগ করুন" isIdle hasArrow onClick={tapped} />
        </div>
      </Specimen>
      <Specimen name="SwitchRow" onSheet>
        <Switches />
      </Specimen>
      <Specimen name="OneLineBar">
        <OneLineBar title="পেমেন্ট সার্ভিস" onBack={tapped} />
      </Specimen>
      <Specimen name="OneLineBar, long">
        <OneLineBar title="প্রয়োজনীয় ডকুমেন্ট আপলোড ও ব্যাংক তথ্য সেট-আপ" onBack={tapped} />
      </Specimen>
    </>
  )
}

const isOn = signal(false)

function Switches() {
  const toggle = () => {
    isOn.value = !isOn.value
  }
  return (
    <SwitchRow label="Published" isOn={isOn.value} onToggle={toggle} error={isOn.value ? '' : 'Needed'} />
  )
}
