import type { ComponentType } from 'preact'
import type { Handle } from './page_stack'

/** What a screen takes when it is opened, and what it gives back when it is left. */
export interface Screen<Arguments extends object = object, Result = void> {
  arguments: Arguments
  result: Result
}

/** Every screen that the host or another feature can open. Each subsystem adds its own in its `screens.ts`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled from elsewhere
export interface Screens {}

export type ScreenName = keyof Screens
export type ScreenArguments<Name extends ScreenName> = Screens[Name]['arguments']
/** The page of a screen, as its opener and its own state see it. */
export type ScreenPage<Name extends ScreenName> = Handle<Screens[Name]['result']>

/** Where the code of a subsystem's screens lies: of each that it declares. */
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
