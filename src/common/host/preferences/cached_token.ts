import { ProtectedText } from '../../../platform/secure_storage'

/** The last bearer token, for when the host gives none. */
export const cachedToken = new ProtectedText('jwt')
