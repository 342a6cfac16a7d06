/*
 * Turns the stored values of a card and its holder into the text that a page shows. One function
 * formats the phone number, brand, type and status, another the billing address; neither keeps any
 * state. A phone number or brand that is not recognised is passed on as stored, so the reader
 * still sees something.
 */
import { parsePhoneNumberFromString } from 'libphonenumber-js'
import { formatServerValue } from '@/intl/formatServerValue'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, message } from '@wisp/intl'
import { statusInfoMessages } from '../cardStatus'

/** What a page says of a card and its cardholder. */
export type CardInfo = {
  cardholderName: string
  email: string | null
  /** As stored. */
  phoneNumber: string | null
  brand: string
  /**
   * Only "virtual" is told apart; any other value is shown as physical.
   */
  type: string
  status: string
}

/**
 * Any part may be null, and is then left out of the formatted address.
 */
type Address = Record<'line1' | 'line2' | 'city' | 'state' | 'postalCode' | 'country', string | null>

export const cardInfoMessages = {
  title: message({ id: 'tillbook_app.balances.cards.details.info.sectionTitle', defaultMessage: 'Details' }),
  cardholder: message({
    id: 'tillbook_app.balances.cards.details.info.cardholder',
    defaultMessage: 'Cardholder',
  }),
  email: message({ id: 'tillbook_app.balances.cards.details.info.email', defaultMessage: 'Email' }),
  phoneNumber: message({
    id: 'tillbook_app.balances.cards.details.info.phoneNumber',
    defaultMessage: 'Phone number',
  }),
  billingAddress: message({
    id: 'tillbook_app.balances.cards.details.info.billingAddress',
    defaultMessage: 'Billing address',
  }),
  brand: message({ id: 'tillbook_app.balances.cards.details.info.brand', defaultMessage: 'Brand' }),
  cardType: message({
    id: 'tillbook_app.balances.cards.details.info.cardType',
    defaultMessage: 'Card type',
  }),
  virtual: message({
    id: 'tillbook_app.balances.cards.details.info.cardType.virtual',
    defaultMessage: 'Virtual',
  }),
  physical: message({
    id: 'tillbook_app.balances.cards.details.info.cardType.physical',
    defaultMessage: 'Physical',
  }),
  status: message({ id: 'tillbook_app.balances.cards.details.info.status', defaultMessage: 'Status' }),
  longPressToCopy: message({
    id: 'tillbook_app.balances.cards.details.info.longPressToCopy',
    defaultMessage: 'Long press to copy',
  }),
}

/**
 * Display names for brands whose stored spelling may differ from it, as "MasterCard" does from
 * "Mastercard". They are brand names, so they are marked as not to be translated.
 */
const brandMessages = {
  MasterCard: message({
    id: 'tillbook_app.balances.cards.details.info.brand.mastercard',
    defaultMessage: 'Mastercard',
    translate: false,
  }),
  Visa: message({
    id: 'tillbook_app.balances.cards.details.info.brand.visa',
    defaultMessage: 'Visa',
    translate: false,
  }),
}

/** The values as they are shown and copied. */
export function formatCardInfo(intl: IntlObject, { phoneNumber, brand, type, status }: CardInfo) {
  // Without an entry, as for "Discover", the stored brand itself is shown. A null phone number
  // stays null, which lets the caller drop its row.
  const brandName = lookUp(brandMessages, brand)
  return {
    phoneNumber: phoneNumber && formatPhoneNumber(phoneNumber),
    brand: brandName ? intl.formatMessage(brandName) : brand,
    type: intl.formatMessage(type === 'virtual' ? cardInfoMessages.virtual : cardInfoMessages.physical),
    status: formatServerValue(intl, statusInfoMessages, status),
  }
}

/**
 * No default country is given, so a number without a country code is not parsed and stays as
 * stored. "+12125550123" becomes "+1 212 555 0123".
 */
const formatPhoneNumber = (stored: string) =>
  parsePhoneNumberFromString(stored)?.formatInternational() ?? stored

/**
 * Missing and empty parts are dropped before joining, so no separator is left dangling.
 */
const join = (parts: (string | null | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator)

/** In lines; empty without an address. */
export function formatBillingAddress({ line1, line2, city, state, postalCode, country }: Address): string {
  // City and state are joined first, then the postal code: "Troy", "NY" and "12180" give "Troy, NY
  // 12180". If all three are missing, the result is empty and the outer join drops the whole line.
  const locality = join([join([city, state], ', '), postalCode], ' ')
  return join([line1, line2, locality, country], '\n')
}
