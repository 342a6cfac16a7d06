export type SearchRowProps<Hit> = {
  item: Hit
  /** Runs on a tap, before the hit opens. */
  beforeNavigate?: () => void
  variant?: 'classic' | '2026'
  truncateText?: boolean
}
