import { pageStack } from '../../../app/page_stack'
import { network } from '../../api/network'
import { IconButton } from '../buttons/icon_button'
import { Labels } from '../labels'
import './video_dialog.css'

export class VideoDialogHelper {
  /** Plays a video. Resolves when its dialog has closed; rejects without a network or a video id. */
  static async showVideoDialog(link: string): Promise<void> {
    const address = playerAddress(videoIdOf(link))
    await network.assertOnline()
    await pageStack.openDialog(
      dialog => (
        <>
          <iframe
            class="video-dialog-player"
            title={Labels.video}
            src={address}
            allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
            referrerpolicy="strict-origin-when-cross-origin"
          />
          <IconButton
            class="video-dialog-close"
            path="assets/icons/close.svg"
            label={Labels.close}
            color="#fff"
            onClick={() => dialog.close()}
          />
        </>
      ),
      { class: 'video-dialog', tapOutside: 'closes', label: Labels.video },
    ).result
  }
}

/** Returns the id of a video. `link` can be the id itself, or a link to the video's page or player. */
export function videoIdOf(link: string): string {
  const marker =
    /^https:\/\/(?:(?:www\.|m\.)?youtube\.com\/watch\?(?:.*&)?v=|(?:www\.)?youtube(?:-nocookie)?\.com\/embed\/|youtu\.be\/)([\w-]{11})/
  const id = /^[\w-]{11}$/.exec(link)?.[0] ?? marker.exec(link.trim())?.[1]
  if (!id) throw new Error(`No video at ${link}`)
  return id
}

/**
 * Returns the link to a player that repeats the video, with English captions. The player repeats only
 * playlists, so the video is also the playlist.
 */
function playerAddress(id: string) {
  const settings = new URLSearchParams({
    autoplay: '1',
    loop: '1',
    playlist: id,
    cc_load_policy: '1',
    cc_lang_pref: 'en',
    playsinline: '1',
    rel: '0',
  })
  return `${import.meta.env.VITE_VIDEO_PLAYER_URL}${id}?${settings}`
}
