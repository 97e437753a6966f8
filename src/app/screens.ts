import type { ComponentType } from 'preact'
import type { Handle } from './page_stack'

/** The arguments that a screen is opened with, and the result that its page is closed with. */
export interface Screen<Arguments extends object = object, Result = void> {
  arguments: Arguments
  result: Result
}

/** All screens that the host or a feature can open. Each feature declares its own in its `screens.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: each feature adds its screens to it
export interface Screens {}

export type ScreenName = keyof Screens
export type ScreenArguments<Name extends ScreenName> = Screens[Name]['arguments']
/** The handle of a screen's page. */
export type ScreenPage<Name extends ScreenName> = Handle<Screens[Name]['result']>

/** For each screen that a feature declares, a function that loads its code and returns its component. */
export type LoadersOf<Own> = {
  readonly [Name in keyof Own]: () => Promise<
    ComponentType<Own[Name] extends { arguments: infer Arguments } ? Arguments : never>
  >
}

export type OpenScreen = <Name extends ScreenName>(
  name: Name,
  ...rest: object extends ScreenArguments<Name>
    ? [given?: ScreenArguments<Name>]
    : [given: ScreenArguments<Name>]
) => ScreenPage<Name>
