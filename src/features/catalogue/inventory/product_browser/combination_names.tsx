import { Fragment } from 'preact'
import { AssetImage } from '../../../../assets/asset_image'
import './combination_names.css'

/** Shows the option values of a combination, separated by dots: Red • Large. */
export function CombinationNames({ names }: { names: readonly string[] }) {
  return (
    <span class="combination-names">
      {names.map((name, index) => (
        <Fragment key={index}>
          {index > 0 && <AssetImage path="assets/images/variation_dot.svg" width={5} />}
          <span>{name}</span>
        </Fragment>
      ))}
    </span>
  )
}

export function capitalised(name: string) {
  return name.charAt(0).toUpperCase() + name.slice(1)
}
