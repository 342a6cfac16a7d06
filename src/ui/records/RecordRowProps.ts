export type RecordRowProps<Item> = {
  item: Item
  /** Runs on a tap, before the record opens. */
  beforeNavigate?: () => void
  variant?: 'classic' | '2026'
  truncateText?: boolean
  testID?: string
}
