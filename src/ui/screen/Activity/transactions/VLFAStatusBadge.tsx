/*
 * Shows the status of a transaction as a translated badge, drawn by one of two badge components
 * according to the variant.
 */
import { useIntl } from '@wisp/intl'
import { StatusBadge } from '@/design-system/section/StatusBadge'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import { vlfaStatusMessages } from './vlfaMessages'
import { isVLFAStatusWithBadge } from './vlfaRows'

type Props = { status: string | undefined; variant?: 'classic' | '2026' }

/** Renders nothing for a posted transaction. */
export function VLFAStatusBadge({ status, variant = 'classic' }: Props) {
  const intl = useIntl()
  // The guard narrows a plain string to a key of `vlfaStatusMessages`, so the lookup below needs
  // no fallback.
  if (!isVLFAStatusWithBadge(status)) return null
  const label = intl.formatMessage(vlfaStatusMessages[status])
  // Failure alone is coloured as negative; the other statuses that have a badge share the neutral
  // look.
  const hasFailed = status === 'failed'
  if (variant === '2026') return <StatusBadge type={hasFailed ? 'negative' : 'neutral'} label={label} />
  return (
    <Badge variant={hasFailed ? 'negative' : 'default'}>
      <BadgeText>{label}</BadgeText>
    </Badge>
  )
}
