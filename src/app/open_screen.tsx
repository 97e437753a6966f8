import { type ComponentType, createElement } from 'preact'
import { useEffect, useLayoutEffect, useState } from 'preact/hooks'
import { loadOtherPictures } from '../assets/picture'
import { pageStack } from './page_stack'
import type { OpenScreen, ScreenArguments, ScreenName } from './screens'
import { shieldFromTaps } from './tap_shield'

type AnyView = ComponentType<object>

const loaded = new Map<ScreenName, AnyView>()

/** Opens a screen on top of the stack. The page stands at once; its view follows when its code has come. */
export const openScreen: OpenScreen = (name, given: object = {}) =>
  pageStack.push(() => <LoadedScreen name={name} given={given} onShow={shieldFromTaps} />, { name })

interface ScreenPartProps<Name extends ScreenName> {
  name: Name
  given: ScreenArguments<Name>
}

/** A screen as a part of another one, such as a tab of it. */
export function ScreenPart<Name extends ScreenName>({ name, given }: ScreenPartProps<Name>) {
  return <LoadedScreen name={name} given={given} />
}

interface LoadedScreenProps {
  name: ScreenName
  given: object
  /** The code may come later than the page. */
  onShow?: () => void
}

function LoadedScreen({ name, given, onShow }: LoadedScreenProps) {
  const [view, setView] = useState(() => loaded.get(name))
  const [failure, setFailure] = useState<unknown>()
  useEffect(() => {
    if (!view) load(name).then(found => setView(() => found), setFailure)
  }, [name, view])
  useLayoutEffect(() => {
    if (view) onShow?.()
  }, [view])
  if (failure) throw failure
  return view ? createElement(view, given) : <div class="page-waiting" aria-busy="true" />
}

/** Most phones are opened on the counter. It doesn't wait for the table of all the others. */
const loadCounter = async () => (await import('../features/counter/landing/counter_view')).CounterView

async function load(name: ScreenName): Promise<AnyView> {
  const loader =
    name === 'PosLandingView' ? loadCounter : (await import('./screen_table')).screenLoaders[name]
  const view = (await loader!()) as AnyView
  loaded.set(name, view)
  return view
}

/** Fetches the code of the screens that are likely next, with their pictures, while the phone has nothing else to do. */
export async function loadWhenIdle(names: readonly ScreenName[]) {
  // The screen on show may still wait for its data, and looks idle meanwhile.
  await new Promise(resolve => setTimeout(resolve, 2000))
  await loadOtherPictures()
  for (const name of names) {
    await new Promise(resolve => requestIdleCallback(resolve))
    await load(name).catch(() => undefined)
  }
}
