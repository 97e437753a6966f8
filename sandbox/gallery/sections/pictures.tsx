import { AssetImage } from '../../../src/assets/asset_image'
import { firstPictures } from '../../../src/assets/first_pictures'
import { LottieView } from '../../../src/common/ui/lottie_view'
import { Specimen } from '../gallery'

// Imported dynamically, as in the module, so that these pictures are built into a file of their own.
const { otherPictures } = await import('../../../src/assets/other_pictures')

export const title = 'Pictures and animations'

const animations = ['lottie_files/green_checkmark.json', 'lottie/alert_icon.json']

export function Section() {
  return (
    <>
      {animations.map(file => (
        <Specimen key={file} name={file}>
          <LottieView path={`assets/${file}`} width={100} height={100} />
        </Specimen>
      ))}
      <div style={{ display: 'grid', gridTemplateColumns: 'repeat(3, 1fr)' }}>
        {Object.keys({ ...firstPictures, ...otherPictures }).map(path => (
          <Specimen key={path} name={path.replace('assets/', '')}>
            <AssetImage path={path} width={48} /> <AssetImage path={path} />
          </Specimen>
        ))}
      </div>
    </>
  )
}
