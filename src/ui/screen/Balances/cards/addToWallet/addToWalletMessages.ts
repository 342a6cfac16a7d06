/*
 * Holds the texts for adding a card to Apple Wallet: labels and failures in one table, the reasons
 * that rule a card out in another. The entries are message descriptors, not strings, so a
 * component has to format them with its intl object before showing them. The keys of the second
 * table double as a type, which ties code that picks a reason to the texts that exist.
 */
import { message } from '@wisp/intl'

export const addToWalletMessages = {
  title: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.title',
    defaultMessage: 'Add to Apple Wallet',
  }),
  description: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.description',
    defaultMessage: 'Spend online and in stores anywhere Apple Pay is accepted.',
  }),
  failed: message({
    id: 'tillbook_app.balances.cards.add_to_wallet_error',
    defaultMessage: 'Something went wrong. Please try again.',
  }),
  close: message({ id: 'tillbook_app.balances.cards.add_to_wallet.close', defaultMessage: 'Close' }),
  cardFailed: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.card_failed',
    defaultMessage: 'The card could not be loaded',
  }),
}

/** Why a card cannot be added now. */
export const walletObstacles = {
  noWallet: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.no_wallet',
    defaultMessage: "This version of the app can't add cards to Apple Wallet.",
  }),
  frozen: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.frozen',
    defaultMessage: 'This card is frozen. Unfreeze it to add it to Apple Wallet.',
  }),
  notEligible: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.not_eligible',
    defaultMessage: "This card can't be added to Apple Wallet.",
  }),
  noPermission: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.no_permission',
    defaultMessage: "You don't have permission to add this card to Apple Wallet.",
  }),
  notAddable: message({
    id: 'tillbook_app.balances.cards.add_to_wallet.not_addable',
    defaultMessage: "This card is in Apple Wallet already, or this device can't take it.",
  }),
}

/**
 * Derived from the table, so a new obstacle needs only its message there. Removing an entry makes
 * code that still names it fail to compile.
 */
export type WalletObstacle = keyof typeof walletObstacles
