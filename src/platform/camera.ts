/** Why a camera or microphone can't be used: somebody said no, or there is none that works. */
export type Denial = 'refused' | 'missing'

/** The rear camera, at a size at which small print can be read. Whoever opens it ends it with `stopMedia`. */
export function openRearCamera(): Promise<MediaStream | Denial> {
  return openMedia({
    video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } },
  })
}

/** Asks for the microphone on behalf of the phone's native side, and lets go of it at once. */
export async function askForMicrophone(): Promise<'granted' | Denial> {
  const media = await openMedia({ audio: true })
  if (typeof media === 'string') return media
  stopMedia(media)
  return 'granted'
}

export function stopMedia(media: MediaStream) {
  for (const track of media.getTracks()) track.stop()
}

async function openMedia(wanted: MediaStreamConstraints): Promise<MediaStream | Denial> {
  try {
    return await navigator.mediaDevices.getUserMedia(wanted)
  } catch (error) {
    return error instanceof Object && 'name' in error && error.name === 'NotAllowedError'
      ? 'refused'
      : 'missing'
  }
}
