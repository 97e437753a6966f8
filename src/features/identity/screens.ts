import type { LoadersOf, Screen } from '../../app/screens'
import type { Picture } from '../../platform/pictures'
import type { Side } from './check/identity_check'
import type { Card, FaceReply } from './check/identity_replies'

export type CheckOutcome = 'SUCCESS' | 'PENDING' | 'FAILED' | 'CANCELLED'
/** The result of the screens after the photos, passed back to the first page. "retry" takes new photos. */
export type JourneyResult = 'success' | 'pending' | 'failed' | 'retry'
/** The owner's decision about a new photo. "return" keeps it, but doesn't continue with the other side. */
export type PreviewResult = 'validate' | 'retake' | 'return'

interface OwnScreens {
  /** The first page of the identity check. It closes when the whole check has ended. */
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
