/** Users with an e-mail address at this domain see features that are not released yet. */
export const staffEmailDomain = process.env.EXPO_PUBLIC_STAFF_EMAIL_DOMAIN ?? 'zorvak.com'

/** The prefixes of the platform's API keys. Events record a key's type, never the key. */
export const keyPrefixes = {
  pk: process.env.EXPO_PUBLIC_PUBLISHABLE_KEY_PREFIX ?? 'pk_',
  uk: process.env.EXPO_PUBLIC_USER_KEY_PREFIX ?? 'uk_',
} as const

/** The domain of our own web sites. Their pages may be shown inside the app, signed in. */
export const webDomain = process.env.EXPO_PUBLIC_WEB_DOMAIN ?? 'zorvak.com'

/**
 * The domain of the tunnels through which web developers reach their own machines from a phone. Unset by default,
 * because its pages receive the session's cookies.
 */
export const tunnelDomain = process.env.EXPO_PUBLIC_TUNNEL_DOMAIN

/** The app's App Store id. If it is not set, the store opens on its home page. */
export const appStoreId = process.env.EXPO_PUBLIC_APP_STORE_ID
