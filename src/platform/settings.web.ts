import type { Settings } from './settings.types'

declare global {
  // Set by /settings.js before the app's own script runs.
  var tillbookSettings: Settings | undefined
}

const { origin } = window.location

export const settings: Settings = globalThis.tillbookSettings ?? {
  tillbook: origin,
  api: origin,
  files: origin,
  analytics: origin,
  pages: origin,
  support: origin,
  waitlist: origin,
  observability: origin,
}
