/** Legacy names that still resolve but should not be offered to users. */
export const SUPERSEDED_TIMEZONES: readonly string[] = Object.freeze([
  'America/Godthab',
  'Asia/Calcutta',
  'Asia/Katmandu',
  'Asia/Rangoon',
  'Asia/Saigon',
  'Atlantic/Faeroe',
  'Europe/Kiev',
  'Pacific/Enderbury',
])

/** Names that servers on the Java platform do not accept. */
export const TIMEZONES_REJECTED_BY_JVM: readonly string[] = Object.freeze(['EST', 'HST', 'MST'])
