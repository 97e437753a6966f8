import { type ComponentType, createElement } from 'preact'
import { useEffect, useLayoutEffect, useState } from 'preact/hooks'
import { loadOtherPictures } from '../assets/picture'
import { pageStack } from './page_stack'
import type { OpenScreen, ScreenArguments, ScreenName } from './screens'
import { shieldFromTaps } from './tap_shield'

type AnyView = ComponentType<object>

const loaded = new Map<ScreenName, AnyView>()

/** Opens a screen on top of the stack. Its page opens at once; the view appears when its code has loaded. */
export const openScreen: OpenScreen = (name, given: object = {}) =>
  pageStack.push(() => <LoadedScreen name={name} given={given} onShow={shieldFromTaps} />, { name })

interface ScreenPartProps<Name extends ScreenName> {
  name: Name
  given: ScreenArguments<Name>
}

/** Shows a screen inside another one, for example as a tab. */
export function ScreenPart<Name extends ScreenName>({ name, given }: ScreenPartProps<Name>) {
  return <LoadedScreen name={name} given={given} />
}

interface LoadedScreenProps {
  name: ScreenName
  given: object
  /** Called when the view appears. That can be later than the page, since the view's code is loaded first. */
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

/** Loads the counter, which most owners open first, without waiting for the table of all other screens. */
const loadCounter = async () => (await import('../features/counter/landing/counter_view')).CounterView

async function load(name: ScreenName): Promise<AnyView> {
  const loader =
    name === 'PosLandingView' ? loadCounter : (await import('./screen_table')).screenLoaders[name]
  const view = (await loader!()) as AnyView
  loaded.set(name, view)
  return view
}

/** Loads all pictures and the code of screens that are likely to be opened next, while the phone is idle. */
export async function loadWhenIdle(names: readonly ScreenName[]) {
  // Lets the current screen get its data first: while it waits for a reply, the phone counts as idle.
  await new Promise(resolve => setTimeout(resolve, 2000))
  await loadOtherPictures()
  for (const name of names) {
    await new Promise(resolve => requestIdleCallback(resolve))
    await load(name).catch(() => undefined)
  }
}
