import { type ReauthContextValue, useReauthContext } from '@/security/reauth/ReauthContext'
import { useLatest } from '@/utils/useLatest'

/** A ref to the latest context, because requests outlive the render that started them. */
export type LatestReauth = {
  readonly current: Pick<ReauthContextValue, 'startReauth' | 'waitForReauth'>
}

export function useLatestReauth(): LatestReauth {
  return useLatest(useReauthContext())
}
