/*
 * Keeps a single notice in a module-level store that the setter and the hook share. A later notice
 * replaces an earlier one, and clearNotice resets it to null.
 */
import { createStore } from '@/storage/createStore'

export type SignedOutNoticeKind = 'saved_session_invalid' | 'biometric_enrollment_changed'

const notice = createStore<SignedOutNoticeKind | null>(null)

/** Sets a notice that the landing screen shows once. */
export const setStoredSessionSignedOutNotice = (kind: SignedOutNoticeKind): void => notice.set(kind)

const clearNotice = () => notice.set(null)

export function useStoredSessionSignedOutNotice() {
  return { kind: notice.useSelector((kind) => kind), clearNotice }
}
