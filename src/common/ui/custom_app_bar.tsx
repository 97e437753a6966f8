import { PageBar } from '../../app/page'
import './custom_app_bar.css'

/** The bar of the payment onboarding: one line, whatever the title's length. */
export function CustomAppBar({ title, onBack }: { title: string; onBack?: () => void }) {
  return <PageBar title={<span class="custom-app-bar-title">{title}</span>} onBack={onBack} />
}
