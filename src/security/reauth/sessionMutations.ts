import type { useReauthenticationMutationActions } from '@/session/records/operations/sessionActions'
import type { V1ContextInput } from '@wisp/data/v1/V1Context'

export type SessionMutations = ReturnType<typeof useReauthenticationMutationActions>

/** For requests about the user rather than one of their accounts. */
export const getSessionScopedV1Context = (testMode: boolean): V1ContextInput => ({
  accountId: '',
  id: '',
  liveMode: testMode ? 'FORCE_TEST' : 'FORCE_LIVE',
})
