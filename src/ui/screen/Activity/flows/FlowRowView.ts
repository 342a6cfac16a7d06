import { UNKNOWN_VALUE } from '@wisp/intl'
import type { FlowStatus } from '@/money-management'

export const DASH = UNKNOWN_VALUE

/** One text of a row, which may still be loading. */
export type FlowRowField = { loading: true; value?: undefined } | { loading: false; value: string }

export const LOADING_FIELD: FlowRowField = { loading: true }

export const resolvedField = (value: string): FlowRowField => ({ loading: false, value })

export const combineFields = (
  first: FlowRowField,
  second: FlowRowField,
  combine: (first: string, second: string) => string,
): FlowRowField =>
  first.loading || second.loading ? LOADING_FIELD : resolvedField(combine(first.value, second.value))

/** What a flow's row shows, in either look. */
export type FlowRowView = {
  /** The first two lines of the classic row. */
  destination: FlowRowField
  subtitle: { field: FlowRowField; tone: 'secondary' | 'tertiary' } | null
  /** The first two lines of the 2026 row. */
  title: FlowRowField
  typeLabel: string
  time: FlowRowField
  status: FlowStatus | undefined
  amount: FlowRowField
  isCredit: boolean
  fee: string | null
}

export type FlowRowUiProps = { row: FlowRowView; onPress?: () => void; isLast?: boolean }
