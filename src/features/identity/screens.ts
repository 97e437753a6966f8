import type { LoadersOf, Screen } from '../../app/screens'
import type { Picture } from '../../platform/pictures'
import type { Side } from './check/identity_check'
import type { Card, FaceReply } from './check/identity_replies'

export type CheckOutcome = 'SUCCESS' | 'PENDING' | 'FAILED' | 'CANCELLED'
/** How the screens behind the photos end; each hands on what it gets. "retry" begins again with new photos. */
export type JourneyResult = 'success' | 'pending' | 'failed' | 'retry'
/** What becomes of a new photo. "return" keeps it, without going on to the other side. */
export type PreviewResult = 'validate' | 'retake' | 'return'

interface OwnScreens {
  /** The whole identity check. */
  EkycJourney: Screen<object, CheckOutcome>
  ScreenNidPreview: Screen<{ side: Side; photo: Picture }, PreviewResult>
  ScreenVerifyNid: Screen<{ nid: Card }, JourneyResult>
  ScreenSelfieInstruction: Screen<object, JourneyResult>
  ScreenSelfiePreview: Screen<object, JourneyResult | 'retake'>
  ScreenVerificationStatus: Screen<{ reply: FaceReply }, JourneyResult>
  ScreenNidDetails: Screen<object, 'success'>
}

declare module '../../app/screens' {
  interface Screens extends OwnScreens {}
}

export const screens: LoadersOf<OwnScreens> = {
  EkycJourney: async () => (await import('./card_photos/card_photos_view')).CardPhotos,
  ScreenNidPreview: async () => (await import('./card_photos/photo_preview_view')).PhotoPreview,
  ScreenVerifyNid: async () => (await import('./card_data/card_data_view')).CardData,
  ScreenSelfieInstruction: async () => (await import('./selfie/selfie_instruction_view')).SelfieRules,
  ScreenSelfiePreview: async () => (await import('./selfie/selfie_preview_view')).SelfiePreview,
  ScreenVerificationStatus: async () =>
    (await import('./submission/verification_status_view')).VerificationOutcome,
  ScreenNidDetails: async () => (await import('./submission/holder_view')).HolderData,
}
