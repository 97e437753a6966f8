import { type ComponentType, createElement } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import { loadOtherPictures } from '../assets/picture'
import { type PageOptions, pageStack } from './page_stack'
import { type OpenScreen, type ScreenArguments, type ScreenName, screenLoaders } from './screens'
import { StandInPage } from './stand_in_page'

type AnyView = ComponentType<object>

const loaded = new Map<ScreenName, AnyView>()

/** Opens a screen on top of the stack. The page stands at once; its view follows when its code has come. */
export const openScreen: OpenScreen = (name, given: object = {}, options?: PageOptions) =>
  pageStack.push(() => <LoadedScreen name={name} given={given} />, options)

/** Opens a screen in place of the page on top. */
export const replaceScreen: OpenScreen = (name, given: object = {}, options?: PageOptions) =>
  pageStack.replace(() => <LoadedScreen name={name} given={given} />, options)

interface ScreenPartProps<Name extends ScreenName> {
  name: Name
  given: ScreenArguments<Name>
}

/** A screen as a part of another one, such as a tab of it. */
export function ScreenPart<Name extends ScreenName>({ name, given }: ScreenPartProps<Name>) {
  return name in screenLoaders ? (
    <LoadedScreen name={name} given={given} />
  ) : (
    <p class="stand-in-text">{name}</p>
  )
}

function LoadedScreen({ name, given }: { name: ScreenName; given: object }) {
  const [view, setView] = useState(() => loaded.get(name))
  const [failure, setFailure] = useState<unknown>()
  useEffect(() => {
    if (view) loadOthersWhenIdle()
    else load(name).then(found => setView(() => found), setFailure)
  }, [name, view])
  if (failure) throw failure
  return view ? createElement(view, given) : <div class="page-loading" aria-busy="true" />
}

async function load(name: ScreenName): Promise<AnyView> {
  const loader = screenLoaders[name] as (() => Promise<AnyView>) | undefined
  const view = loader ? await loader() : () => <StandInPage title={name} />
  loaded.set(name, view)
  return view
}

let areOthersAsked = false

/** Once a first screen stands, the code of all others follows, so that going offline later loses nothing. */
async function loadOthersWhenIdle() {
  if (areOthersAsked) return
  areOthersAsked = true
  await loadOtherPictures()
  for (const name of Object.keys(screenLoaders) as ScreenName[]) {
    await new Promise(resolve => requestIdleCallback(resolve))
    await load(name).catch(() => undefined)
  }
}
