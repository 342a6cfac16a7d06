/*
 * Renders the customer part of a detail screen: an optional title row, then one row for the
 * customer. The outer component keeps the label and header action for itself and passes the rest
 * to the row component, which tries its sources in a fixed order: live customer, guest, bare
 * contact, then a plain row for a deleted or absent customer. A customer that is present, even a
 * deleted one, keeps the guest and the contact from being shown.
 */
import type { ReactNode } from 'react'
import { SectionTitleRow } from '@/ui/detail/SectionTitleRow'
import { formatRowDate } from '@/ui/kit/formatRowDate'
import { GenericRow } from '@/ui/kit/GenericRow'
import { ListItem } from '@/ui/kit/ListItem'
import { useIntl } from '@wisp/intl'
import { customerDetailItemMessages as messages } from './customerDetailItemMessages'
import { isGuestCustomerId } from './isGuestCustomerId'

type Customer = {
  __typename: 'OpenapiCustomer'
  id: string
  name: string | null
  email: string | null
  description: string | null
  created: number
}
type DeletedCustomer = { __typename: 'OpenapiDeletedCustomer'; id: string }
type Contact = { name: string | null; email: string | null }
type GuestCustomer = { id: string; created: number; contact: Contact | null }

export type CustomerDetailItemProps = {
  customer?: Customer | DeletedCustomer | null
  onPress: (customer: Customer) => void
  guestCustomer?: GuestCustomer | null
  onGuestCustomerPress?: (guest: GuestCustomer) => void
  /** Of a payer who is neither a customer nor a guest. */
  contact?: Contact | null
  /**
   * Also drops `headerAction`, which is rendered only inside the title row.
   */
  hideLabel?: boolean
  hideNoCustomerRow?: boolean
  /** Rendered at the end of the section's title row. */
  headerAction?: ReactNode
}

/** The customer section of a detail screen. */
export function CustomerDetailItem({
  hideLabel = false,
  headerAction,
  ...customerProps
}: CustomerDetailItemProps) {
  const intl = useIntl()
  return (
    <>
      {!hideLabel && (
        <SectionTitleRow title={intl.formatMessage(messages.customer)}>{headerAction}</SectionTitleRow>
      )}
      <CustomerRow {...customerProps} />
    </>
  )
}

function CustomerRow({
  customer,
  onPress,
  guestCustomer,
  onGuestCustomerPress,
  contact,
  hideNoCustomerRow = false,
}: Omit<CustomerDetailItemProps, 'hideLabel' | 'headerAction'>) {
  const intl = useIntl()
  const guestBadge = { type: 'neutral', label: intl.formatMessage(messages.guestCustomer) } as const

  // The type name tells a live customer from a deleted one, which has only an id here. `||` rather
  // than `??` lets an empty name fall back to the id as well.
  if (customer?.__typename === 'OpenapiCustomer') {
    return (
      <ListItem
        primaryText={customer.name || customer.id}
        secondaryText={customer.description}
        subtitleText={customer.email}
        tertiaryText={formatRowDate(intl, customer.created)}
        badge={isGuestCustomerId(customer.id) ? guestBadge : null}
        copyValue={customer.id}
        onPress={() => onPress(customer)}
      />
    )
  }
  // Without `onGuestCustomerPress` the row gets no press handler at all, rather than one that does
  // nothing.
  if (!customer && guestCustomer) {
    return (
      <ListItem
        primaryText={guestCustomer.contact?.name || guestCustomer.id}
        subtitleText={guestCustomer.contact?.email}
        tertiaryText={formatRowDate(intl, guestCustomer.created)}
        badge={guestBadge}
        copyValue={guestCustomer.id}
        onPress={onGuestCustomerPress && (() => onGuestCustomerPress(guestCustomer))}
      />
    )
  }
  // With both values the name is the title and the e-mail is the subtitle and the copied value.
  // With only an e-mail, it moves up to the title and the subtitle stays empty, so it is not shown
  // twice.
  if (!customer && contact) {
    const { name, email } = contact
    return (
      <ListItem
        primaryText={name || email || ''}
        subtitleText={name && email}
        copyValue={email || name || ''}
      />
    )
  }
  // Only an absent customer can be hidden. A deleted one still gets the row below, with its id and
  // a badge.
  if (!customer && hideNoCustomerRow) return null
  return (
    <GenericRow
      title={customer?.id ?? intl.formatMessage(messages.noCustomer)}
      copyValue={customer?.id}
      badge={customer ? { type: 'negative', label: intl.formatMessage(messages.deleted) } : null}
    />
  )
}
