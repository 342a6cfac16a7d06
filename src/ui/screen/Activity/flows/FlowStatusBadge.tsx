/*
 * Shows the status of a flow as a translated badge. The variant chooses between two badge
 * components, each with its own table from status to colour.
 */
import { useIntl } from '@wisp/intl'
import { StatusBadge, type StatusBadgeType } from '@/design-system/section/StatusBadge'
import type { FlowStatus } from '@/money-management'
import { Badge, BadgeText, type BadgeVariant } from '@/ui/kit/composable/Badge'
import { statusMessages } from './flowMessages'

/**
 * The `Record` type makes the compiler demand an entry for each `FlowStatus`. That is why
 * `succeeded` has one, although `FlowStatusBadge` returns before it would read it.
 */
export const flowStatusBadgeVariant: Record<FlowStatus, BadgeVariant> = {
  canceled: 'default',
  failed: 'negative',
  pending: 'default',
  processing: 'default',
  scheduled: 'default',
  succeeded: 'positive',
}

/**
 * Same grouping as the classic table, with `neutral` in place of `default`; a change of meaning
 * for a status belongs in both.
 */
export const flowStatusBadgeType: Record<FlowStatus, StatusBadgeType> = {
  canceled: 'neutral',
  failed: 'negative',
  pending: 'neutral',
  processing: 'neutral',
  scheduled: 'neutral',
  succeeded: 'positive',
}

type Props = { status: FlowStatus | undefined; variant?: 'classic' | '2026' }

/** Renders nothing for a flow that succeeded. */
export function FlowStatusBadge({ status, variant = 'classic' }: Props) {
  const intl = useIntl()
  // A missing status ends here too, which leaves `status` narrowed to a key of the tables and
  // messages used below.
  if (!status || status === 'succeeded') return null
  const label = intl.formatMessage(statusMessages[status])
  if (variant === '2026') return <StatusBadge type={flowStatusBadgeType[status]} label={label} />
  return (
    <Badge variant={flowStatusBadgeVariant[status]}>
      <BadgeText>{label}</BadgeText>
    </Badge>
  )
}
