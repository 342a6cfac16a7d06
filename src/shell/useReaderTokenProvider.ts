import { useEffect, useInsertionEffect, useRef, useState } from 'react'
import { useSession } from '@/session/records/useSession'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import {
  createTokenGuard,
  guardedConnectionToken,
  resetTokenGuard,
} from '@/ui/screen/TapToPay/connectionTokens'

/** Gives the card reader its tokens. Always the same function: with a new one the reader would start anew. */
export function useReaderTokenProvider(): () => Promise<string> {
  const { sessionInfo, testMode } = useSession()
  const fetch = useKelmorFetch(testMode, sessionInfo?.account.token)
  const latestFetch = useRef(fetch)
  useInsertionEffect(() => {
    latestFetch.current = fetch
  })

  const [guard] = useState(createTokenGuard)
  // What one account was refused must not keep the next one waiting.
  useEffect(() => resetTokenGuard(guard), [guard, fetch])

  const [provideToken] = useState(() => () => guardedConnectionToken(guard, latestFetch.current))
  return provideToken
}
