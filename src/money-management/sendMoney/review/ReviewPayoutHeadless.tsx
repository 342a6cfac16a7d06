/*
 * Prepares the review step of a payout without drawing anything: the outcome goes to the
 * `children` function as a loading, error or success state. `useSubmitPayout` runs first, because
 * its lock decides whether a failed or running account query may still replace the success state.
 * The account supplies the recipient, the country and the e-mail address, which in turn feed the
 * fee rows and the notification choice. `onSubmit` then joins that choice with the description and
 * purpose and hands them to `submitPayout`.
 */
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useLastGoodValue } from '@/transport/tokens/usePermissions'
import { getRecipientFromAccount } from '../../recipients/recipientFromAccount'
import type { RecipientSummary } from '../../recipients/RecipientSummary'
import { getRecipientLegalEntityName } from '../../recipients/rules/legalEntity'
import { type ReviewPayoutFees, useCalculateFeeRows } from '../fees/useCalculateFeeRows'
import type { PayoutDetails } from '../flow/PayoutDetails'
import useRetrieveAccountQuery from '../networks/useRetrieveAccountQuery'
import type { FetchRates } from '../payoutDetails/InternationalSendConfig'
import { US_COUNTRY_CODE } from '../rules/moneyMovementConstants'
import { isACHTransfer, type Purpose } from './payoutRequest'
import useRetrieveAccountCommunicationSettingsQuery from './useRetrieveAccountCommunicationSettingsQuery'
import { type RateUpdate, type SubmitPayoutOptions, useSubmitPayout } from './useSubmitPayout'

type Off = { enabled: false }

/**
 * Each switch carries what its feature needs, so a token or `fetchRates` can only be read after
 * `enabled` has been checked.
 */
export type ReviewPayoutFeatures = {
  fees?: Off | { enabled: true; token: CapabilityToken }
  recipientNotification?: Off | { enabled: true; token: CapabilityToken; workspaceId: string }
  internationalSend?: Off | { enabled: true; fetchRates: FetchRates }
}

type Props = SubmitPayoutOptions & {
  /** Those left out are off. */
  features: ReviewPayoutFeatures | null
  children: (result: ReviewPayoutState) => ReactNode
}

/**
 * Holds the same keys as the ready state with null in them, so `children` can destructure the
 * result before it checks `status`.
 */
type NotReady = Record<'recipient' | 'fees' | 'payoutDetails' | 'onSubmit', null> & { submitting: false }

export type ReadyPayoutReview = {
  status: 'success'
  error: null
  recipient: RecipientSummary
  recipientLegalEntity: { name: string | null }
  recipientCountry: string | null
  fees: ReviewPayoutFees
  payoutDetails: PayoutDetails
  /** Whether wages have to be marked as such. */
  isInNachaScope: boolean
  recipientNotificationEmail: string | null
  canNotifyRecipient: boolean
  /** Settles when the attempt is over, and never rejects. While the outcome is unknown it repeats the same request. */
  onSubmit: (
    description: string,
    purpose?: Purpose,
    notificationSetting?: 'configured' | 'none',
  ) => Promise<void>
  submitting: boolean
  /** The answer was lost. Say so, and offer only `onSubmit` and closing. */
  isOutcomeUnknown: boolean
  /** Set when the exchange rate had changed and nothing was sent. */
  rateUpdate: RateUpdate | null
  rateValidationError: boolean
}

export type ReviewPayoutState =
  | (NotReady & { status: 'loading'; error: null })
  | (NotReady & { status: 'error'; error: Error; onRetry: () => void })
  | ReadyPayoutReview

const notReady: NotReady = {
  recipient: null,
  fees: null,
  payoutDetails: null,
  onSubmit: null,
  submitting: false,
}
/**
 * Created once at module level, so that repeated renders pass the same error object.
 */
const noRecipient = new Error('No recipient data available')
const component = 'ReviewPayoutHeadless'

/** The last step before money leaves: loads the recipient and the fees, and sends the payout. */
export function ReviewPayoutHeadless({ features, children, ...props }: Props) {
  const { token, recipientId, payoutDetails, merchantCountry } = props
  // Null features become an empty object, which leaves all three switches undefined and therefore
  // off.
  const { fees, recipientNotification, internationalSend } = features ?? {}
  // `submission` collects what is not named here, `isOutcomeUnknown`, `rateUpdate` and
  // `rateValidationError`, and is spread into the success state at the end. A field added to the
  // hook's result reaches `children` the same way.
  const { submitPayout, isSubmitting, isLocked, ...submission } = useSubmitPayout({
    ...props,
    internationalSend,
  })

  const recipientQuery = useRetrieveAccountQuery({
    token,
    variables: { account_id: recipientId },
    component: 'ReviewStepHeadless',
    notifyOnNetworkStatusChange: true,
  })
  // A failed refresh must not take away the button that repeats a payout of unknown outcome.
  const loaded = recipientQuery.data?.v2RetrieveAccount
  // The earlier account stands in only while the submission is locked and the query has no data.
  // Unlocked, a missing account stays missing and ends in the error state below.
  const account = useLastGoodValue(isLocked && !loaded, loaded)
  const legalEntity = account?.legal_entity_data

  // With the feature off the query is skipped, so `settings.data` gives no permission and
  // `canNotifyRecipient` stays false.
  const settings = useRetrieveAccountCommunicationSettingsQuery(
    recipientNotification?.enabled
      ? {
          token: recipientNotification.token,
          variables: { workspaceId: recipientNotification.workspaceId },
          component,
        }
      : { skip: true, component },
  )
  // An address of only spaces trims to an empty string and becomes null, as a missing one does.
  const recipientNotificationEmail = account?.email?.trim() || null
  // The strict `=== true` makes settings that are still loading, failed or null count as a
  // refusal. The payout itself does not wait for them.
  const canNotifyRecipient =
    recipientNotification?.enabled === true &&
    recipientNotificationEmail !== null &&
    settings.data?.v2RetrieveAccountCommunicationSettings?.communication_settings?.zorvak_can_contact === true

  // The country of the legal entity wins over the one in its address; null means that neither is
  // known.
  const recipientCountry = legalEntity?.country ?? legalEntity?.address?.country ?? null
  const internationalSendEnabled = internationalSend?.enabled ?? false
  // A null token stands for fees being switched off. The cross-border flag needs a US merchant and
  // a known recipient country outside the US: 'US' to 'DE' over 'local' sets it, while an unknown
  // country or a crypto wallet does not.
  const feeRows = useCalculateFeeRows({
    token: fees?.enabled ? fees.token : null,
    amount: payoutDetails.amount,
    destinationAmount: payoutDetails.destinationAmount,
    network: payoutDetails.network,
    merchantCountry,
    internationalSendEnabled,
    crossBorderPayoutEnabled:
      internationalSendEnabled &&
      payoutDetails.network !== 'crypto_wallet' &&
      merchantCountry?.toUpperCase() === US_COUNTRY_CODE &&
      recipientCountry !== null &&
      recipientCountry.toUpperCase() !== US_COUNTRY_CODE,
    recipientCountry,
  })

  // The empty catch keeps a failed retry from becoming an unhandled rejection.
  const onRetry = () => void recipientQuery.refetch().catch(() => {})
  // Once locked, neither an error nor a reload may replace the success state, since `onSubmit`
  // exists only there.
  if (!isLocked) {
    const { error, loading, data } = recipientQuery
    // Checked before loading, and an error wins even when older data is present.
    if (error) return children({ ...notReady, status: 'error', error, onRetry })
    // A refresh with data already on hand falls through and keeps the review visible.
    if (loading && !data) return children({ ...notReady, status: 'loading', error: null })
  }
  if (!account || !legalEntity) return children({ ...notReady, status: 'error', error: noRecipient, onRetry })
  return children({
    status: 'success',
    error: null,
    recipient: getRecipientFromAccount(account),
    recipientLegalEntity: { name: getRecipientLegalEntityName(legalEntity) || null },
    recipientCountry,
    fees: feeRows,
    payoutDetails,
    isInNachaScope: isACHTransfer([payoutDetails.network], recipientCountry, merchantCountry),
    recipientNotificationEmail,
    canNotifyRecipient,
    // The caller's 'configured' is only a wish: without `canNotifyRecipient` it is sent as no
    // notification, and leaving the argument out means 'none'.
    onSubmit: (description, purpose, notificationSetting = 'none') =>
      submitPayout({
        description,
        purpose,
        notifiesRecipient: notificationSetting === 'configured' && canNotifyRecipient,
      }),
    submitting: isSubmitting,
    ...submission,
  })
}
