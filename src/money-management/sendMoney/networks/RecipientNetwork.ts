/** `link` is a payout that the recipient claims by e-mail. */
export const NETWORKS = ['local', 'wire', 'card', 'crypto_wallet', 'pix', 'instant', 'link'] as const

/** The way in which money reaches a recipient. */
export type RecipientNetwork = (typeof NETWORKS)[number]

export const isNetwork = (value: unknown): value is RecipientNetwork =>
  NETWORKS.some((network) => network === value)
