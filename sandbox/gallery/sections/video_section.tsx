import { VideoViewSection } from '../../../src/common/ui/video_view_section'
import { Specimen } from '../gallery'

export const title = 'Training-video card'

export function Section() {
  const video_info = { link: 'https://youtu.be/abcdefghijk', title: 'কিভাবে ব্যবহার করবেন' }
  return (
    <>
      <Specimen name="VideoViewSection">
        <VideoViewSection video={{ video_info }} />
      </Specimen>
      <Specimen name="VideoViewSection, from the back-end">
        <VideoViewSection featureKey="webstore_dashboard" isProgressShown={false} />
      </Specimen>
    </>
  )
}
