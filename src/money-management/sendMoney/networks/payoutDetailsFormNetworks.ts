/** `profile_fa_to_fa` goes from one financial account on the platform to another. */
export const PAYOUT_DETAILS_FORM_NETWORKS = ['local', 'wire', 'profile_fa_to_fa'] as const

export type PayoutDetailsFormNetwork = (typeof PAYOUT_DETAILS_FORM_NETWORKS)[number]

export const toPayoutDetailsFormNetwork = (value: unknown): PayoutDetailsFormNetwork | null =>
  PAYOUT_DETAILS_FORM_NETWORKS.find((network) => network === value) ?? null

export const isBankTransferNetwork = (network: PayoutDetailsFormNetwork): boolean =>
  network !== 'profile_fa_to_fa'
