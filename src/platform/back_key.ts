import { App } from '@capacitor/app'

/** Calls `goBack` for the back key and Escape. Android itself no longer reacts to the back key. */
export function onBackKey(goBack: () => void) {
  void App.addListener('backButton', goBack)
  window.addEventListener('keydown', event => {
    if (event.key !== 'Escape' || event.isComposing) return
    event.preventDefault()
    goBack()
  })
}
