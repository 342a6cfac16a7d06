type Card = {
  currency: string
  authorizationControls: { spendingLimitsCurrency: string | null } | null
}

/** Limits can have another currency than the card. */
export const getLimitsCurrency = ({ currency, authorizationControls }: Card): string =>
  authorizationControls?.spendingLimitsCurrency || currency

/** From 0 to 100, not rounded: at 99.6 % something is left. A limit of 0 is used up, an unknown amount fills nothing. */
export const getUsedPercentage = (spent: number, limit: number): number =>
  spent >= limit ? 100 : Math.max(0, (spent / limit) * 100) || 0
