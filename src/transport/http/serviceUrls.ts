import { settings } from '@/platform/settings'

/** Addresses on the public API's host. */
export const ApiUrls = {
  /** `target` begins with a slash. */
  path: (target: string) => `${settings.api}${target}`,
}

/** Addresses on the host that takes and serves files. */
export const FilesUrls = {
  /** `target` begins with a slash. */
  path: (target: string) => `${settings.files}${target}`,
}
