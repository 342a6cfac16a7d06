/*
 * Draws a customer's row in a list and opens the customer's detail when it is pressed. The
 * `variant` among the look props picks one of two layouts: '2026' marks a guest in the title and
 * shows no date, while the other uses a badge and shows the creation date.
 */
import { openDetail } from '@/navigation/openDetail'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { ListItem } from '@/ui/kit/ListItem'
import type { RecordRowProps } from '@/ui/records/RecordRowProps'
import { message, useIntl } from '@wisp/intl'
import { isGuestCustomerId } from './isGuestCustomerId'

/** A customer, or a guest with the name and e-mail of their contact. */
export type CustomerRow = {
  id: string
  name?: string | null
  email?: string | null
  description?: string | null
  created: number
}

const guestLabel = message({ id: 'tillbook_app.customer.guest_customer', defaultMessage: 'Guest' })

export function CustomerItem({
  item: { id, name, email, description, created },
  beforeNavigate,
  ...look
}: RecordRowProps<CustomerRow>) {
  const intl = useIntl()
  const title = name || id
  const guest = isGuestCustomerId(id) ? intl.formatMessage(guestLabel) : undefined
  // `beforeNavigate` has to run ahead of `openDetail`, as its callers expect to act before the
  // detail opens.
  const onPress = () => {
    beforeNavigate?.()
    openDetail('customer', { customerId: id, name, email })
  }
  // With the default label, a guest named Ida reads `Ida (Guest)` in the first layout.
  return look.variant === '2026' ? (
    <ListItem
      {...look}
      primaryText={guest ? `${title} (${guest})` : title}
      secondaryText={email}
      tertiaryText={description}
      onPress={onPress}
    />
  ) : (
    <ListItem
      {...look}
      primaryText={title}
      secondaryText={description}
      subtitleText={email}
      tertiaryText={formatRowDate(intl, created)}
      badge={guest ? { type: 'neutral', label: guest } : undefined}
      onPress={onPress}
    />
  )
}
