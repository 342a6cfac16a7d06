/** The card networks that a phone's wallet takes. */
export type PushProvisioningNetwork = 'mastercard' | 'visa'

export type PushProvisioningEligibility =
  { isEligible: true; paymentNetwork: PushProvisioningNetwork } | { isEligible: false }

export function mapBrandToPushProvisioningNetwork(
  brand: string | null | undefined,
): PushProvisioningNetwork | undefined {
  const name = brand?.toLowerCase() ?? ''
  if (name.includes('mastercard') || name === 'mc') return 'mastercard'
  return name.includes('visa') ? 'visa' : undefined
}

type Card = { status: string; brand: string }
type Wallet = { eligible: boolean | null } | null | undefined

/** Whether the card can be added to a wallet now, and the brand if that is all that prevents it. */
export function assessWallet(
  card: Card,
  wallet: Wallet,
  isEnabled: boolean | undefined,
): { eligibility: PushProvisioningEligibility; unsupportedBrand?: string } {
  const refused = { eligibility: { isEligible: false } } as const
  if (!isEnabled || card.status !== 'active' || !wallet?.eligible) return refused
  const paymentNetwork = mapBrandToPushProvisioningNetwork(card.brand)
  if (paymentNetwork) return { eligibility: { isEligible: true, paymentNetwork } }
  return card.brand ? { ...refused, unsupportedBrand: card.brand } : refused
}
