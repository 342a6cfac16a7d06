/*
 * Gives a render function what the screen after card creation needs: the card, its sensitive
 * details once they are asked for, and a way to start adding it to Apple or Google Wallet. The
 * details flow from a lazy query straight into the result, and each attempt to read them is
 * counted in the metrics. Both wallets go through `provision`, which turns their different answers
 * into a value or null and keeps one shared error state.
 */
import type { ApolloError } from '@wisp/data'
import type { MutationOutcome } from '@wisp/data/classic/operationTypes'
import { type ReactNode, useState } from 'react'
import type { MaybeToken } from '@/transport/gateway/classic/v2Types'
import { nameMissingResult } from '../../core/missingResult'
import { useMetrics } from '../../core/scopedObservability'
import type { CreatedCard } from '../createCard/cardFormRecords'
import { countryTags, createCardFlowMetricsEvents } from '../createCard/createCardFlowEvents'
import useCardSensitiveDetailsLazyQuery from './useCardSensitiveDetailsLazyQuery'
import useInitiateAppleWppMutation from './useInitiateAppleWppMutation'
import useInitiateGoogleWppMutation from './useInitiateGoogleWppMutation'
import type { InitiateGoogleWppMutation } from './useInitiateGoogleWppMutation.generated'

const component = 'CardResultHeadless'
const { events } = createCardFlowMetricsEvents.fetch_sensitive_details

type Props = {
  token: MaybeToken
  card: CreatedCard
  isLivemode: boolean
  /** In upper case, or empty. */
  merchantCountry?: string
  /** Whether the user may read card numbers in live mode. */
  hasSensitiveReadPermission: boolean
  children: (result: CardResult) => ReactNode
}

/**
 * The payload of the mutation without its null case, which `provision` reports as a failure
 * instead.
 */
export type GoogleProvisioning = NonNullable<
  InitiateGoogleWppMutation['v1CardoraCardsCardInitiateGooglePayWebProvisioning']
>

type GoogleWallet = { publicDeviceId: string; publicWalletId: string; serverSessionId: string }

export type CardResult = {
  card: CreatedCard
  canViewSensitiveDetails: boolean
  sensitiveDetails: { number: string; cvc: string; expMonth: number; expYear: number } | null
  isFetchingSensitiveDetails: boolean
  sensitiveDetailsError: ApolloError | null
  fetchSensitiveDetails: () => void
  /** Resolves with what Apple Wallet needs, or null after a failure. */
  initiateAppleWpp: () => Promise<string | null>
  /** Resolves with what Google Wallet needs, or null after a failure. */
  initiateGoogleWpp: (wallet: GoogleWallet) => Promise<GoogleProvisioning | null>
  /** Of the last request for either wallet. */
  walletProvisioningError: Error | null
}

/** A new card, its number on demand, and the start of adding it to a wallet. */
export function CardResultHeadless({
  token,
  card,
  isLivemode,
  merchantCountry = '',
  hasSensitiveReadPermission,
  children,
}: Props) {
  const metrics = useMetrics()
  // Nothing is requested until `readDetails` is called, so the number is not loaded just because
  // the card is shown.
  const [readDetails, details] = useCardSensitiveDetailsLazyQuery({ token, component })
  const [initiateApple] = useInitiateAppleWppMutation({ token, component })
  const [initiateGoogle] = useInitiateGoogleWppMutation({ token, component })
  const [walletProvisioningError, setWalletProvisioningError] = useState<Error | null>(null)

  // The empty object stands in until there is an answer, and leaves all four fields undefined.
  const { number, cvc, expMonth, expYear } = details.data?.v1CardoraCardsCard ?? {}
  // All four or nothing: an empty string counts as missing, so a number with the code '' gives
  // null.
  const sensitiveDetails = number && cvc && expMonth && expYear ? { number, cvc, expMonth, expYear } : null

  // Only counts the outcome. The details and the error reach the screen through `details`, which
  // the query hook updates.
  const fetchSensitiveDetails = async () => {
    const tags = countryTags(merchantCountry)
    metrics.increment(events.attempted, tags)
    // A rejection becomes undefined and is counted as failed below. Uncaught, it would skip that
    // count and surface as an unhandled rejection, since the caller drops this promise.
    const answer = await readDetails({ variables: { input: { card: card.id } } }).catch(() => undefined)
    // Success means that a card came back, even if its fields are too incomplete for
    // `sensitiveDetails`.
    if (answer?.data?.v1CardoraCardsCard) metrics.increment(events.succeeded, tags)
    else metrics.increment(events.failed, { expected_error: false })
  }

  /** Resolves with null, and says why in `walletProvisioningError`, if there is no answer. */
  async function provision<Data, Answer>(
    request: Promise<MutationOutcome<Data>>,
    read: (data: Data) => Answer | null | undefined,
    failure: string,
  ): Promise<Answer | null> {
    // Both wallets share this state, so a new attempt with one also removes the message left by
    // the other.
    setWalletProvisioningError(null)
    const { data, error } = nameMissingResult(await request, failure)
    // `read` runs only without an error, so it can rely on `data`.
    const answer = error ? null : read(data)
    // An empty answer counts as a failure, just like null. An Apple answer whose token is null
    // therefore ends with the message `Apple Wallet provisioning failed`.
    if (answer) return answer
    // The request's own error comes first, because it can say more than the fallback, for example
    // why the API refused the card.
    setWalletProvisioningError(error ?? new Error(failure))
    return null
  }

  return children({
    card,
    canViewSensitiveDetails: !isLivemode || hasSensitiveReadPermission,
    sensitiveDetails,
    isFetchingSensitiveDetails: details.loading,
    sensitiveDetailsError: details.error ?? null,
    // `void` drops the promise, so callers follow the progress through
    // `isFetchingSensitiveDetails`.
    fetchSensitiveDetails: () => void fetchSensitiveDetails(),
    initiateAppleWpp: () =>
      provision(
        initiateApple({ variables: { input: { card: card.id } } }),
        (data) => data.v1CardoraCardsCardInitiateApplePayWebProvisioning?.appleToken,
        'Apple Wallet provisioning failed',
      ),
    // Renames the wallet's camel-case values to the snake-case fields of the request and adds the
    // card's id.
    initiateGoogleWpp: ({ publicDeviceId, publicWalletId, serverSessionId }) => {
      const input = {
        card: card.id,
        device_id: publicDeviceId,
        wallet_id: publicWalletId,
        server_session_id: serverSessionId,
      }
      return provision(
        initiateGoogle({ variables: { input } }),
        ({ v1CardoraCardsCardInitiateGooglePayWebProvisioning: answer }) =>
          answer && toGoogleProvisioning(answer),
        'Google Wallet provisioning failed',
      )
    },
    walletProvisioningError,
  })
}

/** The wallet gets these fields only, not the type names that the data library adds. */
function toGoogleProvisioning({
  card,
  cardholder,
  googleOpaquePaymentCard,
  networkOpaquePaymentCard,
}: GoogleProvisioning): GoogleProvisioning {
  // A missing cardholder or address stays empty instead of throwing.
  const address = cardholder?.billingAddress
  // Copied field by field, at each level, because the type names sit in the nested objects too. A
  // field newly selected in the mutation reaches the wallet only after it is added here.
  return {
    card: card && {
      last4: card.last4,
      issuer: card.issuer,
      expMonth: card.expMonth,
      expYear: card.expYear,
      displayName: card.displayName,
    },
    cardholder: cardholder && {
      name: cardholder.name,
      phoneNumber: cardholder.phoneNumber,
      billingAddress: address
        ? {
            line1: address.line1,
            line2: address.line2,
            city: address.city,
            state: address.state,
            postalCode: address.postalCode,
            country: address.country,
          }
        : null,
    },
    googleOpaquePaymentCard,
    networkOpaquePaymentCard,
  }
}
