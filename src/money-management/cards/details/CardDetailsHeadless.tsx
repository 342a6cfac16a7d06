/*
 * Loads one card and hands its details, wallet eligibility and freeze controls to a render
 * function. The query result goes through useCardDetails, which also gets two callbacks: one to
 * send a new status and one to read the current one. Once there is a card, each wallet is assessed
 * against its feature switch, and unsupported brands are reported from an effect.
 */
import { type ReactNode, useEffect } from 'react'
import { useReports } from '../../core/scopedObservability'
import type { CardDetailsResult } from '../record/cardDetailsResult'
import type { CardDetailsFragment } from '../record/cardFragments.generated'
import { useCardDetails } from './useCardDetails'
import useCardDetailsQuery from './useCardDetailsQuery'
import useCardStatusLazyQuery from './useCardStatusLazyQuery'
import useUpdateCardStatusMutation from './useUpdateCardStatusMutation'
import { assessWallet, type PushProvisioningEligibility } from './walletEligibility'

/**
 * Names this component to the queries and prefixes the error reports.
 */
const component = 'CardDetailsHeadless'

type Wallets = {
  applePayPushProvisioning?: PushProvisioningEligibility
  googlePayPushProvisioning?: PushProvisioningEligibility
}

export type CardDetailsHeadlessResult = {
  /** The wallets are known once the card is, and only for the business's own pages. */
  cardDetails: CardDetailsResult<CardDetailsFragment> & Wallets
  refetch: () => Promise<unknown>
  /** Reloading a card that is already shown. */
  refetching: boolean
  /** Why the last such reload failed. */
  reloadError: Error | undefined
  freezeCard: () => Promise<{ success: boolean }>
  unfreezeCard: () => Promise<{ success: boolean }>
  isUpdatingStatus: boolean
}

type CardDetailsHeadlessProps = {
  cardId: string
  /** The wallets to which cards can be added. */
  features?: {
    applePayPushProvisioning?: { enabled: boolean }
    googlePayPushProvisioning?: { enabled: boolean }
  }
  children: (result: CardDetailsHeadlessResult) => ReactNode
}

/** One card of the business, and freezing it. */
export function CardDetailsHeadless({ cardId, features, children }: CardDetailsHeadlessProps) {
  const input = { card: cardId }
  // notifyOnNetworkStatusChange makes a refetch render with its loading state, not just with its
  // result.
  const query = useCardDetailsQuery({ variables: { input }, component, notifyOnNetworkStatusChange: true })
  const [update, { loading: isUpdating }] = useUpdateCardStatusMutation()
  const [readCard, { loading: isReading }] = useCardStatusLazyQuery({ component })
  const { cardDetails, ...result } = useCardDetails({
    component,
    query,
    card: query.data?.v1CardoraCardsCard,
    sendStatus: async (status) => {
      // The same input identifies the card for the change and for the reading after it.
      const { data, error } = await update({ variables: { input: { ...input, status } } })
      // A reading that began before the change may still bring the old status back.
      if (data && !error) void readCard({ variables: { input } })
      // isReturned tells a reply that holds the card from one that came back without it, even when
      // there is no error.
      return { error, isReturned: Boolean(data?.v1CardoraCardsCard) }
    },
    // Gives undefined when the reading brings no card.
    readStatus: async () => (await readCard({ variables: { input } })).data?.v1CardoraCardsCard?.status,
  })

  const { card } = cardDetails
  // Stays undefined until the card is there, which also leaves the wallet's key out of the result
  // below.
  const apple =
    card && assessWallet(card, card.wallets?.applePay, features?.applePayPushProvisioning?.enabled)
  const google =
    card && assessWallet(card, card.wallets?.googlePay, features?.googlePayPushProvisioning?.enabled)
  // Called on every render, with undefined brands while the card loads, because hooks must keep
  // their order.
  useReportUnsupportedBrands(apple?.unsupportedBrand, google?.unsupportedBrand)

  // isUpdatingStatus also covers the reading after a change, so it stays true until that has
  // finished.
  return children({
    cardDetails: {
      ...cardDetails,
      ...(apple && { applePayPushProvisioning: apple.eligibility }),
      ...(google && { googlePayPushProvisioning: google.eligibility }),
    },
    ...result,
    isUpdatingStatus: isUpdating || isReading,
  })
}

function useReportUnsupportedBrands(apple: string | undefined, google: string | undefined): void {
  const reports = useReports()
  useEffect(() => {
    const report = (wallet: string, brand: string | undefined) => {
      // The brand goes into the extras, so the message stays the same for each wallet whatever the
      // brand.
      if (brand) reports.error(`[${component}] unsupported ${wallet} brand`, { extras: { brand } })
    }
    report('Apple Pay', apple)
    report('Google Pay', google)
  }, [apple, google, reports])
}
