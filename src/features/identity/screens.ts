import type { Loaders } from '../../app/screens'
import type { Picture } from '../../platform/pictures'
import type { Side } from './check/ekyc_controller'
import type { NID, SubmissionData } from './check/ekyc_replies'

export type EkycStatus = 'SUCCESS' | 'PENDING' | 'FAILED' | 'CANCELLED'
/** How the screens behind the photos end; each hands on what it gets. "retry" begins again with new photos. */
export type JourneyResult = 'success' | 'pending' | 'failed' | 'retry'
/** What becomes of a new photo. "return" keeps it, without going on to the other side. */
export type PreviewResult = 'validate' | 'retake' | 'return'

declare module '../../app/screens' {
  interface Screens {
    /** The whole identity check. */
    EkycJourney: Screen<object, EkycStatus>
    ScreenNidPreview: Screen<{ side: Side; photo: Picture }, PreviewResult>
    ScreenVerifyNid: Screen<{ nid: NID }, JourneyResult>
    ScreenSelfieInstruction: Screen<object, JourneyResult>
    ScreenSelfiePreview: Screen<object, JourneyResult | 'retake'>
    ScreenVerificationStatus: Screen<{ reply: SubmissionData }, JourneyResult>
    ScreenNidDetails: Screen<object, 'success'>
  }
}

export const screens: Loaders = {
  EkycJourney: async () => (await import('./card_photos/nid_selection_view')).ScreenNidSelection,
  ScreenNidPreview: async () => (await import('./card_photos/nid_preview_view')).ScreenNidPreview,
  ScreenVerifyNid: async () => (await import('./introduction/verify_nid_view')).ScreenVerifyNid,
  ScreenSelfieInstruction: async () =>
    (await import('./selfie/selfie_instruction_view')).ScreenSelfieInstruction,
  ScreenSelfiePreview: async () => (await import('./selfie/selfie_preview_view')).ScreenSelfiePreview,
  ScreenVerificationStatus: async () =>
    (await import('./submission/verification_status_view')).ScreenVerificationStatus,
  ScreenNidDetails: async () => (await import('./submission/nid_details_view')).ScreenNidDetails,
}
