import { useEffect, useState } from 'react'
import { useSession } from '@/session/records/useSession'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import {
  createTokenGuard,
  guardedConnectionToken,
  resetTokenGuard,
} from '@/ui/screen/TapToPay/connectionTokens'
import { useLatest } from '@/utils/useLatest'

/** The card reader's connection token provider. Stable, because a new function would restart the reader. */
export function useReaderTokenProvider(): () => Promise<string> {
  const { sessionInfo, testMode } = useSession()
  const fetch = useKelmorFetch(testMode, sessionInfo?.account.token)
  const latestFetch = useLatest(fetch)

  const [guard] = useState(createTokenGuard)
  // Reset on an account change, so that one account's failed requests do not delay the next one's.
  useEffect(() => resetTokenGuard(guard), [guard, fetch])

  const [provideToken] = useState(() => () => guardedConnectionToken(guard, latestFetch.current))
  return provideToken
}
