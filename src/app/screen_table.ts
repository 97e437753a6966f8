import type { LoadersOf, Screens } from './screens'

type Loaders = Partial<LoadersOf<Screens>>

const files = import.meta.glob<Loaders>('../features/**/screens.ts', { eager: true, import: 'screens' })

/** The loaders of all screens but the counter, which starts without waiting for this file. */
export const screenLoaders: Loaders = Object.assign({}, ...Object.values(files))
