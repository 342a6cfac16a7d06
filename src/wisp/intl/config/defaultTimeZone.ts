// A file of its own: asking costs a browser 20 ms, which a start without dates can do without.
export const DEFAULT_TIME_ZONE = platformTimeZone()

function platformTimeZone() {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || 'Etc/UTC'
  } catch {
    return 'Etc/UTC'
  }
}

export { DEFAULT_TIME_ZONE as browserTimeZone }
