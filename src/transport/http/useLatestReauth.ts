import { useLatest } from '@/observability/useLatest'
import { type ReauthContextValue, useReauthContext } from '@/security/reauth/ReauthContext'

/** For requests, which outlive the render that started them. */
export type LatestReauth = {
  readonly current: Pick<ReauthContextValue, 'startReauth' | 'waitForReauth'>
}

export function useLatestReauth(): LatestReauth {
  return useLatest(useReauthContext())
}
