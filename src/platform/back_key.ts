import { App } from '@capacitor/app'

/** The phone's back key, and Escape where there is a keyboard. From the first call on the phone itself stays put. */
export function onBackKey(goBack: () => void) {
  App.addListener('backButton', goBack)
  window.addEventListener('keydown', event => {
    if (event.key !== 'Escape' || event.isComposing) return
    event.preventDefault()
    goBack()
  })
}
