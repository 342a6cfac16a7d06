/** People with an address of this domain see what is not ready for everyone. */
export const staffEmailDomain = process.env.EXPO_PUBLIC_STAFF_EMAIL_DOMAIN ?? 'zorvak.com'

/** How the platform's keys begin; events name the kind of a key, never the key. */
export const keyPrefixes = {
  pk: process.env.EXPO_PUBLIC_PUBLISHABLE_KEY_PREFIX ?? 'pk_',
  uk: process.env.EXPO_PUBLIC_USER_KEY_PREFIX ?? 'uk_',
} as const

/** The maker's web sites. Pages of theirs may be shown inside the app, signed in. */
export const webDomain = process.env.EXPO_PUBLIC_WEB_DOMAIN ?? 'zorvak.com'

/**
 * Under it, people who work on those sites reach their own machines from a phone. There is none unless a build names
 * it: its pages get the session's cookies.
 */
export const tunnelDomain = process.env.EXPO_PUBLIC_TUNNEL_DOMAIN

/** The app's number in the App Store. Until a build names it, the store opens on its first page. */
export const appStoreId = process.env.EXPO_PUBLIC_APP_STORE_ID
