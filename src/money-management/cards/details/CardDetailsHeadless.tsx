import { type ReactNode, useCallback, useEffect } from 'react'
import { useReports } from '../../core/scopedObservability'
import { type CardDetailsResult, useCardDetailsResult } from '../record/cardDetailsResult'
import type { CardDetailsFragment } from '../record/cardFragments.generated'
import useCardDetailsQuery from './useCardDetailsQuery'
import { type SettableCardStatus, settleStatusChange, useCardStatusActions } from './useCardStatusActions'
import useCardStatusLazyQuery from './useCardStatusLazyQuery'
import useUpdateCardStatusMutation from './useUpdateCardStatusMutation'
import { assessWallet, type PushProvisioningEligibility } from './walletEligibility'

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
  const query = useCardDetailsQuery({
    variables: { input: { card: cardId } },
    component,
    notifyOnNetworkStatusChange: true,
  })
  const cardDetails = useCardDetailsResult(query, query.data?.v1CardoraCardsCard, component)
  const [update, { loading: isUpdating }] = useUpdateCardStatusMutation()
  const [readCard, { loading: isReading }] = useCardStatusLazyQuery({ component })

  const updateStatus = useCallback(
    async (status: SettableCardStatus) => {
      const { data, error } = await update({ variables: { input: { card: cardId, status } } })
      return settleStatusChange(
        status,
        { error, isReturned: Boolean(data?.v1CardoraCardsCard) },
        async () => {
          const answer = await readCard({ variables: { input: { card: cardId } } })
          return answer.data?.v1CardoraCardsCard?.status
        },
      )
    },
    [cardId, update, readCard],
  )
  const actions = useCardStatusActions({ component, updateStatus })

  const { card } = cardDetails
  const apple =
    card && assessWallet(card, card.wallets?.applePay, features?.applePayPushProvisioning?.enabled)
  const google =
    card && assessWallet(card, card.wallets?.googlePay, features?.googlePayPushProvisioning?.enabled)
  useReportUnsupportedBrands(apple?.unsupportedBrand, google?.unsupportedBrand)

  return children({
    cardDetails: {
      ...cardDetails,
      ...(apple && { applePayPushProvisioning: apple.eligibility }),
      ...(google && { googlePayPushProvisioning: google.eligibility }),
    },
    refetch: query.refetch,
    refetching: query.loading && Boolean(query.data),
    reloadError: card ? query.error : undefined,
    ...actions,
    isUpdatingStatus: isUpdating || isReading,
  })
}

function useReportUnsupportedBrands(apple: string | undefined, google: string | undefined): void {
  const reports = useReports()
  useEffect(() => {
    const report = (wallet: string, brand: string | undefined) => {
      if (brand) reports.error(`[${component}] unsupported ${wallet} brand`, { extras: { brand } })
    }
    report('Apple Pay', apple)
    report('Google Pay', google)
  }, [apple, google, reports])
}
