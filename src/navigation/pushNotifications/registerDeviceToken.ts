/*
 * Obtains the phone's push token and sends it to the server, reporting failures as results.
 * `getPushToken` checks the permission, completes any earlier unregistration and then asks the
 * phone. `registerDeviceToken` sends that token with details of the device, and separates a
 * refusal by the server from a failure that counts as a network error. Callers tell the two apart
 * by `benignFailure`, which a refusal lacks.
 */
import { getCalendars } from 'expo-localization'
import { Platform } from 'react-native'
import { AppLogger } from '@/observability/AppLogger'
import { notifications } from '@/platform/notifications'
import { finishUnregistration } from '@/session/provider/phoneUnregistration'
import type { useRegisterDeviceTokenAction } from '@/session/records/operations/sessionActions'
import { getErrorStatus } from '@/transport/errors/graphQLErrorKinds'
import { getLsid } from '@/transport/http/getLsid'
import { getUserAgent } from '@/transport/http/getUserAgent'
import type { GraphQlErrorRecord } from '@wisp/data'
import { getPermissionStatus } from './pushPermissions'

export type RegisterMutation = ReturnType<typeof useRegisterDeviceTokenAction>

/** A browser plays an Android phone. */
export const devicePlatform = Platform.OS === 'ios' ? 'ios' : 'android'

/** The phone has no push service, or cannot reach it. */
const benignErrorCode = 'E_REGISTRATION_FAILED'

/**
 * An empty result stands for both a missing permission and an unexpected error, which are only
 * logged. The benign code is returned, so that the caller can track it.
 */
export async function getPushToken(): Promise<{ token?: string; benignErrorCode?: string }> {
  try {
    if ((await getPermissionStatus()).status !== 'granted') {
      AppLogger.debug('[PushNotifications] Cannot get token - permissions not granted')
      return {}
    }
    // The phone may still have the last user's token, and the server would go on sending their pushes to it.
    await finishUnregistration()
    // If the unregistration rejects, this line is not reached and the caller gets no token.
    const token = await notifications.getDeviceToken()
    AppLogger.debug('[PushNotifications] Got device push token:', `${token.slice(0, 20)}...`)
    return { token }
  } catch (error) {
    // Anything can be thrown, even null, hence the optional access.
    if ((error as { code?: unknown } | null)?.code !== benignErrorCode) {
      AppLogger.error('[PushNotifications] Error getting push token:', error)
      return {}
    }
    const details = { code: benignErrorCode, platform: devicePlatform }
    AppLogger.warn('[PushNotifications] Failed to get push token (benign):', details)
    return { benignErrorCode }
  }
}

export type RegistrationResult = { success: boolean; benignFailure?: 'network_error' }

/** Never rejects. Logs neither the token nor the server's messages, which may quote it. */
export async function registerDeviceToken(options: {
  pushToken: string
  registerDeviceTokenMutation: RegisterMutation
}): Promise<RegistrationResult> {
  try {
    // Built inside the `try`, so a failure to read one of these values also ends as
    // `network_error`.
    const input = {
      apns_token: options.pushToken,
      app_target: 'tillbook',
      environment: 'release',
      platform: devicePlatform,
      timezone: getCalendars()[0]?.timeZone ?? 'UTC',
      user_agent: getUserAgent(),
      vendor_id: (await getLsid()) || undefined,
    }
    AppLogger.debug('[PushNotifications] Registering device token...')
    const { error } = await options.registerDeviceTokenMutation({ variables: { input, v1Context: {} } })
    // The mutation can fail in two ways: by resolving with an `error`, handled here, or by
    // throwing, handled in the catch.
    if (error) return reportRefusal(error.graphQLErrors)
    AppLogger.debug('[PushNotifications] Device token registered successfully')
    return { success: true }
  } catch (error) {
    const details = { error_type: error instanceof Error ? 'error' : typeof error }
    AppLogger.warn('[PushNotifications] Error registering device token:', details)
    return { success: false, benignFailure: 'network_error' }
  }
}

/**
 * Lets through `token_invalid`, but not `Token invalid` or `a__b`, so that a sentence in the code
 * field stays out of the log.
 */
const isPlainCode = (code: unknown) =>
  typeof code === 'string' && code.length <= 64 && /^[a-z][a-z\d]*(_[a-z\d]+)*$/.test(code)

function reportRefusal(errors: readonly GraphQlErrorRecord[]): RegistrationResult {
  const status = errors[0] && getErrorStatus(errors[0])
  // Takes one code per error, preferring `code` to `error_type`; an error with neither in plain
  // form adds nothing.
  const codes = errors.flatMap(
    ({ extensions }) => [extensions?.error?.code, extensions?.error?.error_type].find(isPlainCode) ?? [],
  )
  const details = { status, error_codes: codes.slice(0, 10) }
  // A status of 400 is a refusal. 503, 0 or no status at all, as with an empty error list, becomes
  // `network_error`.
  if (status !== undefined && status > 0 && status < 500) {
    AppLogger.warn('[PushNotifications] Device token response failed', details)
    return { success: false }
  }
  AppLogger.warn('[PushNotifications] Failed to register device token:', details)
  return { success: false, benignFailure: 'network_error' }
}
