import { useContext } from 'react'
import { type ReauthRequests, ReauthRequestsContext } from '@/security/reauth/ReauthContext'
import { useLatest } from '@/utils/useLatest'

/** A ref to the latest context, because requests outlive the render that started them. */
export type LatestReauth = { readonly current: ReauthRequests }

export function useLatestReauth(): LatestReauth {
  return useLatest(useContext(ReauthRequestsContext))
}
