/**
 * Maps a user's role to their start route: the card list for someone who is only a cardholder, the
 * merchant home for everyone else.
 */
export const MERCHANT_HOME_PATH = '/(signedIn)/(merchant_root)/(root)/home'
export const CARDHOLDER_HOME_PATH = '/(signedIn)/(cardholder_root)/cards'

export function homeHref(isCardholderOnly: boolean) {
  return isCardholderOnly ? CARDHOLDER_HOME_PATH : MERCHANT_HOME_PATH
}

export const homePath = homeHref
