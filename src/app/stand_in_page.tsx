import { Page } from './page'

/** Stands where a screen is still to come, so that every way to it can be walked. */
export function StandInPage({ title }: { title: string }) {
  return (
    <Page title={title}>
      <p class="stand-in-text">{title}</p>
    </Page>
  )
}
