/*
 * Maps a kind of payout method to its label and icon, and sorts kinds for display. One table
 * drives both: its entries supply the presentation and the order of its keys supplies the ranking,
 * so moving an entry changes how lists are sorted.
 */
import { message } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'

/** The screen draws the icon. */
export const PayoutMethodIcon = {
  Bank: 'bank',
  BankLightning: 'bankLightning',
  Card: 'card',
  Email: 'email',
  LightningBolt: 'lightningBolt',
  Pix: 'pix',
  Wallet: 'wallet',
} as const
/**
 * Shares its name with the object above, so one import gives both the values and the union of
 * their strings.
 */
export type PayoutMethodIcon = (typeof PayoutMethodIcon)[keyof typeof PayoutMethodIcon]

/** In the order of the list. */
const presentations = {
  payout_link: {
    label: message({
      id: 'money_management_common.payoutMethod.payViaEmail',
      defaultMessage: 'Pay via email',
    }),
    icon: PayoutMethodIcon.Email,
  },
  instant: {
    label: message({
      id: 'money_management_common.payoutMethod.instantBankTransfer',
      defaultMessage: 'Instant bank transfer',
    }),
    icon: PayoutMethodIcon.BankLightning,
  },
  local: {
    label: message({
      id: 'money_management_common.payoutMethod.bankTransfer',
      defaultMessage: 'Bank transfer',
    }),
    icon: PayoutMethodIcon.Bank,
  },
  wire: {
    label: message({
      id: 'money_management_common.payoutMethod.wireTransfer',
      defaultMessage: 'Wire transfer',
    }),
    icon: PayoutMethodIcon.Bank,
  },
  crypto_wallet: {
    label: message({
      id: 'money_management_common.payoutMethod.stablecoinTransfer',
      defaultMessage: 'Stablecoin transfer',
    }),
    icon: PayoutMethodIcon.Wallet,
  },
  card: {
    label: message({ id: 'money_management_common.payoutMethod.debitCard', defaultMessage: 'Debit card' }),
    icon: PayoutMethodIcon.Card,
  },
  pix: {
    label: message({ id: 'money_management_common.payoutMethod.pix', defaultMessage: 'Pix' }),
    icon: PayoutMethodIcon.Pix,
  },
  profile_fa_to_fa: {
    label: message({
      id: 'money_management_common.payoutMethod.instantTransferOnZorvak',
      defaultMessage: 'Instant transfer on Zorvak',
    }),
    icon: PayoutMethodIcon.LightningBolt,
  },
}

export type PayoutMethodPresentation = (typeof presentations)[keyof typeof presentations]

/**
 * Gives null for an unknown kind, which callers must handle before they read a label.
 */
export const getPayoutMethodPresentation = (kind: string): PayoutMethodPresentation | null =>
  lookUp(presentations, kind) ?? null

/**
 * Object.keys follows insertion order for names like these, which makes the table's layout the
 * ranking.
 */
const order = Object.keys(presentations)
/**
 * indexOf would give -1 for an unknown kind and sort it first. With eight entries it gets 8
 * instead, while payout_link is 0 and wire is 3.
 */
const positionOf = (kind: string) => (order.includes(kind) ? order.indexOf(kind) : order.length)

/** Sorts kinds of payout method; unknown ones come last. */
export const comparePayoutMethodOrder = (a: string, b: string): number => positionOf(a) - positionOf(b)
