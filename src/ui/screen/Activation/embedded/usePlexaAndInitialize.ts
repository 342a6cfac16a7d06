/*
 * Turns the current session into an instance for the embedded components, by joining memoised
 * options with a publishable key fetched for the same account and mode. The memoisation drives the
 * flow: a new options object or fetch function reruns the effect, which drops the answer of the
 * run before. The two smaller hooks also work alone, as in `useOnboarding`, which loads on demand
 * instead of on mount.
 */
import { applicationId } from 'expo-application'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { z } from 'zod'
import { AppLogger } from '@/observability/AppLogger'
import { useSession } from '@/session/records/useSession'
import { SecureStorageKeys } from '@/storage/keyNames'
import { useStorageState } from '@/storage/useStorageState'
import type { KelmorFetch } from '@/transport/http/KelmorFetch'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'
import { useIntl } from '@wisp/intl'
import {
  loadPlexaAndInitialize,
  type PlexaAppearance,
  type PlexaInstance,
  type PlexaOptions,
} from './plexaInstance'

/**
 * A null or missing key passes and becomes "" below, while a key of another type makes `parse`
 * throw.
 */
const keyResponse = z.object({ publishable_key: z.string().nullish() })

async function fetchPublishableKey({
  fetchClient,
  livemode,
}: {
  fetchClient: KelmorFetch
  livemode: boolean
}) {
  const response = await fetchClient(`/ajax/tillbook/publishable_key?livemode=${livemode}`)
  // Rejects rather than giving "", so a failed request differs from an account without a key.
  if (!response.ok) throw new Error(`The publishable key was refused with status ${response.status}`)
  return keyResponse.parse(await response.json()).publishable_key ?? ''
}

/** The function resolves to the current account's key for the current mode, or to "" if it has none. */
export function useFetchPublishableKey(): () => Promise<string> {
  const { sessionInfo, testMode } = useSession()
  const fetchClient = useKelmorFetch(testMode, sessionInfo?.account.token)
  // A new function makes `usePlexaAndInitialize` start over.
  return useCallback(() => fetchPublishableKey({ fetchClient, livemode: !testMode }), [fetchClient, testMode])
}

/** An instance's options for the current session, with "" for what is not known. */
export function usePlexaOptions(): Pick<PlexaOptions, 'locale' | 'overrides'> {
  const { locale } = useIntl()
  const { sessionInfo, testMode } = useSession()
  const [[, apiKey]] = useStorageState(SecureStorageKeys.sessionAPIKey)
  const accountToken = sessionInfo?.account.token ?? ''
  // A new object makes `usePlexaAndInitialize` start over.
  return useMemo(
    () => ({
      locale,
      overrides: {
        merchantId: accountToken,
        platformId: accountToken,
        apiKey: apiKey ?? '',
        livemode: testMode ? 'false' : 'true',
        ...(applicationId && { applicationId }),
      },
    }),
    [locale, accountToken, apiKey, testMode],
  )
}

/** Creates an instance when the screen opens, and another whenever the session or `appearance` changes: keep it stable. */
export function usePlexaAndInitialize(appearance?: PlexaAppearance) {
  const options = usePlexaOptions()
  const fetchKey = useFetchPublishableKey()
  const [[isKeyLoading]] = useStorageState(SecureStorageKeys.sessionAPIKey)
  const [plexaInstance, setPlexaInstance] = useState<PlexaInstance | null>(null)
  // Not reset later: when the session or appearance changes, the old instance stays, with
  // `isLoading` false, until the next one is set.
  const [hasEnded, setHasEnded] = useState(false)
  const canStart = Boolean(options.overrides.merchantId && options.overrides.apiKey)
  // Set during render, so that a session without an account or key stops loading without a
  // request. It waits for storage, as the key is "" until it has been read, and `!hasEnded` keeps
  // the renders from looping.
  if (!hasEnded && !canStart && !isKeyLoading) setHasEnded(true)

  useEffect(() => {
    if (!canStart) return
    let isCurrent = true
    fetchKey()
      .then((publishableKey) => {
        // With an empty key the instance stays as it was, null on a first run, and `finally` still
        // ends the loading.
        if (isCurrent && publishableKey)
          setPlexaInstance(loadPlexaAndInitialize({ ...options, publishableKey, appearance }))
      })
      .catch((error: unknown) => AppLogger.error('[usePlexaAndInitialize] Failed to initialize Plexa', error))
      .finally(() => isCurrent && setHasEnded(true))
    // Runs before the next effect and on unmount, so a late answer neither sets an instance with
    // old options nor ends the newer run's loading.
    return () => {
      isCurrent = false
    }
  }, [canStart, fetchKey, options, appearance])

  return { plexaInstance, isLoading: !hasEnded }
}
