import { ProtectedText } from '../../../platform/secure_storage'

/** The last access token, for use when the host doesn't send one. */
export const tokenStorage = new ProtectedText('jwt')
