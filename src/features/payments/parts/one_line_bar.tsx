import { PageBar } from '../../../app/page'
import './one_line_bar.css'

/** Shows the title bar of the payment pages, which cuts a long title to one line. */
export function OneLineBar({ title, onBack }: { title: string; onBack?: () => void }) {
  return <PageBar title={<span class="one-line-bar-title">{title}</span>} onBack={onBack} />
}
