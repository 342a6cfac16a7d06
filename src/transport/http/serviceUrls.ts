import { settings } from '@/platform/settings'

/** URLs on the public API's host. */
export const ApiUrls = {
  /** `target` begins with a slash. */
  path: (target: string) => `${settings.api}${target}`,
}

/** URLs on the host for file uploads and downloads. */
export const FilesUrls = {
  /** `target` begins with a slash. */
  path: (target: string) => `${settings.files}${target}`,
}
