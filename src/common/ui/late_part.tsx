import { type ComponentType, createElement } from 'preact'
import { useEffect, useState } from 'preact/hooks'

/** A part of a page that few need, or nobody at first: its code comes after that of the page, if at all. */
export function latePart<Props extends object>(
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
