/*
 * Hosts the input part of a transfer. It takes a token, wraps the current step in the account
 * selectors, and picks that step by the flow that the chosen accounts lead to. Whichever step is
 * shown, its `onNext` ends in `goToReview`, which marks the flow as reviewing and opens the review
 * route. The mark is taken back when this screen has the focus again.
 */
import { useIsFocused } from 'expo-router'
import { useEffect, useEffectEvent } from 'react'
import { useInternalNote, useTransferFlowContext } from '@/money-management'
import { router } from '@/navigation/router'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { checkType } from '@/transport/tokens/tokenFields'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { checkPermissions } from '@wisp/data'
import { CurrencyConversionInputStep } from '../conversion/CurrencyConversionInputStep'
import { TransferInputSelectors } from './TransferInputSelectors'
import { TransferInputStep } from './TransferInputStep'
import { V2V1BalanceTransferInputStep } from './V2V1BalanceTransferInputStep'

export const TransferInputScreen = () => (
  <WithMobileToken>
    {(token) => {
      // Undefined for a token of another type. The screen still renders then, as the token is
      // handed to the conversion step alone.
      const accountToken = checkType(token, 'ACCOUNT')
      return (
        <TransferInputContent
          feeEstimateToken={accountToken && checkPermissions(accountToken, { Query_v2EstimateFees: true })}
        />
      )
    }}
  </WithMobileToken>
)

/** The chosen accounts decide which step is shown. What must outlive that change is kept here, above the steps. */
function TransferInputContent({ feeEstimateToken }: { feeEstimateToken: CapabilityToken | undefined }) {
  const { activeFlow, source, destination, setIsReviewing } = useTransferFlowContext('input')
  const merchantCountry = useCurrentAccount().address?.country ?? ''
  const internalNote = useInternalNote()
  const isFocused = useIsFocused()
  const defaultCurrency = useDefaultCurrency()
  const resume = useEffectEvent(() => setIsReviewing(false))
  // Runs on mount and when the focus changes, so coming back from the review clears what
  // `goToReview` set. `resume` is an effect event and is therefore not among the dependencies.
  useEffect(() => {
    if (isFocused) resume()
  }, [isFocused])

  const goToReview = () => {
    internalNote.store()
    setIsReviewing(true)
    router.push('/(signedIn)/(merchant_root)/transferFlow/review')
  }
  // With one account still missing the kind is undefined, and `TransferInputStep` is shown, as it
  // is for a flow that has no step of its own.
  const kind = source && destination ? activeFlow?.flow : undefined
  const step = { merchantCountry, onNext: goToReview }
  return (
    <TransferInputSelectors defaultCurrency={defaultCurrency}>
      {kind === 'v2v1.balance-transfer' ? (
        <V2V1BalanceTransferInputStep {...step} />
      ) : kind === 'v1.currency-conversion' || kind === 'v2.currency-conversion' ? (
        <CurrencyConversionInputStep {...step} token={feeEstimateToken} isFocused={isFocused} />
      ) : (
        <TransferInputStep internalNote={internalNote} onNext={goToReview} />
      )}
    </TransferInputSelectors>
  )
}
