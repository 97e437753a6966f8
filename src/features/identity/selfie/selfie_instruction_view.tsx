import { Page } from '../../../app/page'
import { usePageState } from '../../../app/use_page_state'
import { AssetImage } from '../../../assets/asset_image'
import { Button } from '../../../common/ui/buttons/button'
import { ButtonBar } from '../../../common/ui/buttons/button_bar'
import { GoldWarning } from '../parts/gold_warning'
import './selfie_instruction_view.css'
import { SelfieInstructionState } from './selfie_instruction_state'

const rules = [
  '১। আপনার পুরো মুখমণ্ডল স্পষ্ট দেখা যায়',
  '২। ছবি তুলার পূর্বে মাস্ক, চশমা, টুপি পড়ে থাকলে তা খুলে নিন',
  '৩।ছবি তুলার সময় পর্যাপ্ত আলোর দিকে মুখ করে ছবি তলুন',
]

export function SelfieRules() {
  const state = usePageState('ScreenSelfieInstruction', page => new SelfieInstructionState(page))
  return (
    <Page
      isText
      title="সেলফি তোলার পদ্ধতি"
      footer={
        <ButtonBar>
          <Button text="এগিয়ে যান" onClick={state.goOn} />
        </ButtonBar>
      }
    >
      <div class="selfie-instruction">
        <section>
          <AssetImage path="assets/images/nid/demo_selfie.png" width={200} />
          <h2>উপরের ছবির মত করে একটি সেলফি তুলুন </h2>
          <p>লক্ষ্য রাখুন যাতে-</p>
          {rules.map(rule => (
            <p key={rule}>{rule}</p>
          ))}
        </section>
        <GoldWarning text="বি.দ্র. আপনার ছবি স্পষ্ট হতে হবে, ছবি অস্পষ্ট দেখা গেলে তা বাতিল বলে গণ্য হবে।" />
      </div>
    </Page>
  )
}
