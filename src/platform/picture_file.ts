/** Lets the owner take or choose a picture. Undefined if cancelled, or if there was no tap just before. */
export function pickPictureFile(): Promise<File | undefined> {
  if (!navigator.userActivation.isActive) return Promise.resolve(undefined)
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = 'image/*'
  input.capture = 'environment'
  return new Promise(resolve => {
    input.addEventListener('change', () => resolve(input.files?.[0]))
    input.addEventListener('cancel', () => resolve(undefined))
    input.click()
  })
}
