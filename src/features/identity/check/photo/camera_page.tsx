import { useEffect, useRef, useState } from 'preact/hooks'
import { Page } from '../../../../app/page'
import { usePage } from '../../../../app/page_stack_view'
import { Labels } from '../../../../common/ui/labels'
import { ProgressCircle } from '../../../../common/ui/progress_circle'
import { type MediaFailure, openRearCamera, stopMedia } from '../../../../platform/camera'
import { onForeground } from '../../../../platform/foreground'
import type { Side } from '../identity_check'
import { photoTitles } from '../messages'
import './camera_page.css'
import { shrink } from './shrink'

/** A photo, or the reason why there is none. */
export type PhotoOrDenial = Blob | MediaFailure

/** Shows the picture of the rear camera, with a frame in the shape of a card. */
export function CameraPage({ side }: { side: Side }) {
  const page = usePage<PhotoOrDenial>()
  const video = useRef<HTMLVideoElement>(null)
  const [isVideoReady, setSeeing] = useState(false)
  useEffect(() => {
    let camera: MediaStream | undefined
    const stopCamera = () => camera && stopMedia(camera)
    const open = async () => {
      stopCamera()
      setSeeing(false)
      const opened = await openRearCamera()
      if (typeof opened === 'string') return page.close(opened)
      stopCamera()
      camera = opened
      if (!page.isOpen) return stopCamera()
      video.current!.srcObject = opened
    }
    void open()
    // Reopens the camera. A phone call, for example, takes it away without an event, and the video freezes.
    const stopWatching = onForeground(open)
    return () => {
      stopWatching()
      stopCamera()
    }
  }, [page])

  const photograph = async () => {
    setSeeing(false)
    const seen = video.current!
    page.close(await shrink(seen, seen.videoWidth, seen.videoHeight))
  }
  return (
    <Page
      title={photoTitles[side]}
      footer={
        <div class="camera-page-controls">
          <button
            type="button"
            class="camera-page-shutter"
            aria-label={Labels.takePhoto}
            disabled={!isVideoReady}
            onClick={photograph}
          />
        </div>
      }
    >
      <div class="camera-page">
        <video ref={video} autoplay muted playsInline onLoadedData={() => setSeeing(true)} />
        {isVideoReady ? <span class="camera-page-frame" /> : <ProgressCircle size={48} />}
      </div>
    </Page>
  )
}
