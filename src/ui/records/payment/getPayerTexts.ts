/*
 * Chooses the one or two texts that identify a payer, with customer fields ahead of guest fields
 * and the source name and customer id as last resorts.
 */
import type { PaymentRow } from './PaymentRow'

export type CustomerLabelMode = 'name-and-email' | 'email-first'

type Payer = Partial<
  Pick<
    PaymentRow,
    | 'customerName'
    | 'customerEmail'
    | 'customerId'
    | 'guestCustomerName'
    | 'guestCustomerEmail'
    | 'sourceName'
  >
>

/** The payer's labels, from the best available fields. An empty string counts as missing. */
export function getPayerTexts(payer: Payer, mode: CustomerLabelMode) {
  const { customerName, customerEmail, customerId, guestCustomerName, guestCustomerEmail, sourceName } = payer
  const name = customerName || guestCustomerName
  const email = customerEmail || guestCustomerEmail
  if (mode === 'email-first') return { secondaryText: email || name || sourceName || customerId || undefined }
  const contact = email || sourceName || customerId || undefined
  // Without a name the contact moves up into the main text, so a subtitle never appears under an
  // empty line.
  return name ? { secondaryText: name, subtitleText: contact } : { secondaryText: contact }
}
