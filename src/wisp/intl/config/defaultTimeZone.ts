// In its own file because the lookup takes 20 ms in a browser, which a launch that shows no dates can skip.
export const DEFAULT_TIME_ZONE = platformTimeZone()

function platformTimeZone() {
  try {
    return new Intl.DateTimeFormat().resolvedOptions().timeZone || 'Etc/UTC'
  } catch {
    return 'Etc/UTC'
  }
}

export { DEFAULT_TIME_ZONE as browserTimeZone }
