type Props = { financialAccountId?: string; limit?: number; includeTotalCount?: boolean }

/** Placeholder: will list the first cards of the business or of one account. */
export function CardsSummarySection(_props: Props) {
  return null
}

/** Placeholder: the same in the 2026 look. */
export function NewCardsSummarySection(_props: Props) {
  return null
}
