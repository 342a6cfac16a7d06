/** People with an address of this domain see what is not ready for everyone. */
export const staffEmailDomain = process.env.EXPO_PUBLIC_STAFF_EMAIL_DOMAIN ?? 'zorvak.com'

/** How the platform's keys begin; events name the kind of a key, never the key. */
export const keyPrefixes = {
  pk: process.env.EXPO_PUBLIC_PUBLISHABLE_KEY_PREFIX ?? 'pk_',
  uk: process.env.EXPO_PUBLIC_USER_KEY_PREFIX ?? 'uk_',
} as const
