import type { LoadersOf, Screens } from './screens'

type Loaders = Partial<LoadersOf<Screens>>

const files = import.meta.glob<Loaders>('../features/**/screens.ts', { eager: true, import: 'screens' })

/** The screens of all subsystems. The counter doesn't wait for this table: it is loaded when it is first needed. */
export const screenLoaders: Loaders = Object.assign({}, ...Object.values(files))
