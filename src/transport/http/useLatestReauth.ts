import { useInsertionEffect, useRef } from 'react'
import { type ReauthContextValue, useReauthContext } from '@/security/reauth/ReauthContext'

/** For requests, which outlive the render that started them. */
export type LatestReauth = {
  readonly current: Pick<ReauthContextValue, 'startReauth' | 'waitForReauth'>
}

export function useLatestReauth(): LatestReauth {
  const reauth = useReauthContext()
  const latest = useRef(reauth)
  useInsertionEffect(() => {
    latest.current = reauth
  })
  return latest
}
