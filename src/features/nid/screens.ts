import type { Loaders } from '../../app/screens'

export type EkycStatus = 'SUCCESS' | 'PENDING' | 'FAILED' | 'CANCELLED'

declare module '../../app/screens' {
  interface Screens {
    EkycJourney: Screen<object, EkycStatus>
  }
}

export const screens: Loaders = {}
