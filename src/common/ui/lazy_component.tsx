import { type ComponentType, createElement } from 'preact'
import { useEffect, useState } from 'preact/hooks'

/**
 * Returns a component whose code is loaded after the page has appeared. It shows nothing until then, or if
 * `load` resolves with undefined. For parts that few owners need.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props> | undefined>,
): ComponentType<Props> {
  return function LatePart(props: Props) {
    const [part, setPart] = useState<ComponentType<Props>>()
    useEffect(() => {
      load().then(
        loaded => setPart(() => loaded),
        error => console.error(error),
      )
    }, [])
    return part ? createElement(part, props) : null
  }
}
