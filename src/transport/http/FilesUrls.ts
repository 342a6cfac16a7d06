import { settings } from '@/platform/settings'

/** Addresses on the host that takes and serves files. */
export const FilesUrls = {
  /** `target` begins with a slash. */
  path: (target: string) => `${settings.files}${target}`,
}
