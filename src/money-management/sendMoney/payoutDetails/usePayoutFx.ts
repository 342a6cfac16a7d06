import { useEffect, useState } from 'react'
import { useWatch } from 'react-hook-form'
import type { FetchRates } from './InternationalSendConfig'
import { computeDestinationAmount, computeSourceAmount, shouldPerformFX } from './payoutAmounts'
import type { PayoutDetailsForm } from './usePayoutDetailsForm'

export type PayoutFxState = {
  isFxNeeded: boolean
  isRateUnavailable: boolean
  isFxRateLoading: boolean
  estimatedRate: number | null
  destinationCurrency: string
  /** For what the user typed; null once the field is empty. */
  handleSourceAmountChange: (amount: number | null) => void
  handleDestinationAmountChange: (amount: number | null) => void
  /** Asks for the exchange rate again. */
  retryRate: () => void
}

type Options = {
  form: PayoutDetailsForm
  /** Must keep its identity: another function starts a new request. Absent while sending abroad is off. */
  fetchRates: FetchRates | undefined
}

const isUsable = (rate: number | null): rate is number => rate !== null && rate > 0

/** Keeps the amount that is sent and the amount that arrives consistent through an estimated rate. */
export function usePayoutFx({ form, fetchRates }: Options): PayoutFxState {
  const { control, clearErrors, getValues, setValue, trigger } = form
  const [currency, destinationCurrency, formRate] = useWatch({
    control,
    name: ['currency', 'destinationCurrency', 'estimatedRate'],
  })
  const isFxNeeded = fetchRates !== undefined && shouldPerformFX(currency, destinationCurrency)
  const estimatedRate = isFxNeeded && isUsable(formRate) ? formRate : null
  const [hasFailed, setHasFailed] = useState(false)
  const [attempt, setAttempt] = useState(0)

  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect
    setHasFailed(false)
    if (!isFxNeeded) return
    setValue('estimatedRate', null)
    let isCurrent = true
    const settle = (rate: number | null) => {
      const shown = getValues()
      // The form may have changed already, and the render that ends this effect is still to come.
      const isSamePair = shown.currency === currency && shown.destinationCurrency === destinationCurrency
      if (!isCurrent || !isSamePair) return
      if (isUsable(rate)) setValue('estimatedRate', rate)
      else setHasFailed(true)
    }
    void fetchRates(currency, destinationCurrency).then(
      ({ rate }) => settle(rate),
      () => settle(null),
    )
    return () => {
      isCurrent = false
    }
  }, [isFxNeeded, fetchRates, currency, destinationCurrency, attempt, getValues, setValue])

  useEffect(() => {
    if (!estimatedRate) return
    const { amount, destinationAmount, lockedField } = getValues()
    if (lockedField === 'source') {
      const arriving = computeDestinationAmount(amount, currency, destinationCurrency, estimatedRate) ?? 0
      if (arriving !== destinationAmount) setValue('destinationAmount', arriving)
    } else {
      const sent = computeSourceAmount(destinationAmount, destinationCurrency, currency, estimatedRate) ?? 0
      if (sent !== amount) setValue('amount', sent)
    }
    if (amount !== 0 || destinationAmount !== 0) void trigger('amount')
  }, [estimatedRate, currency, destinationCurrency, getValues, setValue, trigger])

  return {
    isFxNeeded,
    isRateUnavailable: isFxNeeded && hasFailed,
    isFxRateLoading: isFxNeeded && !estimatedRate && !hasFailed,
    estimatedRate,
    destinationCurrency,
    handleSourceAmountChange: (typed) => {
      const amount = typed ?? 0
      if (amount === getValues('amount')) return
      const arriving =
        estimatedRate && computeDestinationAmount(amount, currency, destinationCurrency, estimatedRate)
      setValue('amount', amount)
      setValue('lockedField', 'source')
      setValue('destinationAmount', arriving ?? 0)
      void trigger('amount')
    },
    handleDestinationAmountChange: (typed) => {
      const destinationAmount = typed ?? 0
      if (destinationAmount === getValues('destinationAmount')) return
      const sent =
        estimatedRate && computeSourceAmount(destinationAmount, destinationCurrency, currency, estimatedRate)
      setValue('destinationAmount', destinationAmount)
      setValue('lockedField', 'destination')
      setValue('amount', sent ?? 0)
      // Without a rate it is unknown what is sent. To call that a missing amount would hide why.
      if (destinationAmount && !estimatedRate) clearErrors('amount')
      else void trigger('amount')
    },
    retryRate: () => setAttempt(attempt + 1),
  }
}
