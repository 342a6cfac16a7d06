/*
 * Requests the account and, unless told to skip it, the list of other businesses. The returned
 * promise waits for the account alone and rejects if that fails. The list follows through the
 * callback, in a new session object made from the first.
 */
import { AppLogger } from '@/observability/AppLogger'
import { SessionPayloadSchema, withKnownTimeZone } from './accountSchemas'
import { fetchMobileOtherAccounts } from './fetchMobileOtherAccounts'
import { parseResponse, type SessionFetch } from './parseResponse'
import { listAccounts, type OtherAccount, toSessionInfo } from './parseSessionInfo'
import type { SessionInfo } from './SessionInfo'

export const SESSION_INFO_ENDPOINT = '/ajax/tillbook/account?no_flags=true&no_other_accounts=true'

type Options = {
  skipOtherAccounts?: boolean
  onOtherAccountsLoaded?: (session: SessionInfo) => void
}

/** Loads the session outside React, for background tasks and the widget. */
export default async function fetchSessionInfo(
  fetch: SessionFetch,
  { skipOtherAccounts = false, onOtherAccountsLoaded }: Options = {},
): Promise<SessionInfo> {
  // Started before the account is awaited, so the two requests overlap. It needs no handler if the
  // account fails first, because `loadOtherAccounts` catches its own errors.
  const others = skipOtherAccounts ? undefined : loadOtherAccounts(fetch)
  const session = toSessionInfo(await fetchAccountInfo(fetch))
  if (others && onOtherAccountsLoaded) {
    void others.then((list) => {
      // The list failed to load: the callback is not called, and the caller keeps the first
      // session.
      if (!list) return
      // Deferred, so that the caller receives the session before the version with the other accounts.
      setTimeout(
        () => onOtherAccountsLoaded({ ...session, otherAccounts: listAccounts(session.account, list) }),
        0,
      )
    })
  }
  return session
}

export async function fetchAccountInfo(fetch: SessionFetch) {
  const response = await fetch(SESSION_INFO_ENDPOINT, { headers: { Accept: 'application/json' } })
  return withKnownTimeZone(await parseResponse(response, SessionPayloadSchema))
}

/**
 * Undefined means failure, which an empty list does not.
 */
async function loadOtherAccounts(fetch: SessionFetch): Promise<OtherAccount[] | undefined> {
  try {
    return await fetchMobileOtherAccounts(fetch)
  } catch (error) {
    AppLogger.warn('[fetchSessionInfo] failed to fetch other accounts', error)
    return undefined
  }
}
