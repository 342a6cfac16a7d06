import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import type { DetailRowSpec } from './CardDetailRow'

type LabelAndValue = readonly [label: MessageDescriptor, value: string | 0 | false | null | undefined]

/** The rows of a `CardDetails` block. Those without a value are left out. */
export const toDetailRows = (intl: IntlObject, rows: readonly LabelAndValue[]): DetailRowSpec[] =>
  rows.flatMap(([label, value]) => (value ? [{ label: intl.formatMessage(label), value }] : []))
