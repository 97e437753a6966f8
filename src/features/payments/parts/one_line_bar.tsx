import { PageBar } from '../../../app/page'
import './one_line_bar.css'

/** The bar of the payment onboarding: one line, whatever the title's length. */
export function OneLineBar({ title, onBack }: { title: string; onBack?: () => void }) {
  return <PageBar title={<span class="one-line-bar-title">{title}</span>} onBack={onBack} />
}
