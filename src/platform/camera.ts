/** `refused`: the permission was denied. `missing`: there is no camera or microphone that works. */
export type MediaFailure = 'refused' | 'missing'

/** Opens the rear camera, in a size that shows small print clearly. The caller ends it with `stopMedia`. */
export function openRearCamera(): Promise<MediaStream | MediaFailure> {
  return openMedia({
    video: { facingMode: 'environment', width: { ideal: 1920 }, height: { ideal: 1080 } },
  })
}

/** Asks for permission to use the microphone, and releases it at once for the host's face capture. */
export async function askForMicrophone(): Promise<'granted' | MediaFailure> {
  const media = await openMedia({ audio: true })
  if (typeof media === 'string') return media
  stopMedia(media)
  return 'granted'
}

export function stopMedia(media: MediaStream) {
  for (const track of media.getTracks()) track.stop()
}

async function openMedia(wanted: MediaStreamConstraints): Promise<MediaStream | MediaFailure> {
  try {
    return await navigator.mediaDevices.getUserMedia(wanted)
  } catch (error) {
    return error instanceof Object && 'name' in error && error.name === 'NotAllowedError'
      ? 'refused'
      : 'missing'
  }
}
