import type { ComponentChildren } from 'preact'
import { useState } from 'preact/hooks'
import { Page } from '../../../app/page'
import { ProgressView } from '../../../common/ui/dialogs/progress_dialog'
import { canBeFramed } from '../../../platform/links'
import './terms_page.css'

/** Shows the terms of a payment service, which are another provider's web page, in a sandboxed frame. */
export function TermsPage({ url, footer }: { url: string; footer?: ComponentChildren }) {
  const canBeShown = canBeFramed(url)
  const [isLoading, setLoading] = useState(canBeShown)
  return (
    <Page title="টার্মস এন্ড কন্ডিশন" footer={footer}>
      <div class="terms-page">
        {canBeShown ? (
          <iframe
            class="terms-page-frame"
            title="টার্মস এন্ড কন্ডিশন"
            src={url}
            sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
            onLoad={() => setLoading(false)}
          />
        ) : (
          <p role="alert">Could not launch {url}</p>
        )}
        {isLoading && <ProgressView message="অপেক্ষা করুন..." isLarge />}
      </div>
    </Page>
  )
}
