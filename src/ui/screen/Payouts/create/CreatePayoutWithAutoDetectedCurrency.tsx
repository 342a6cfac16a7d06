import { useEffect, useState } from 'react'
import { combineLoads } from '@/money-management/core/combineLoads'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { AppLogger } from '@/observability/AppLogger'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import CreatePayout, { type CreatePayoutProps } from './CreatePayout'
import { PayoutDataError } from './CreatePayoutPages'
import { usePayoutFunds } from './usePayoutFunds'

type Props = Pick<CreatePayoutProps, 'instantOnly' | 'source'>

/** Finds the currency once per visit: after everything is paid out there is none, and the success page must stay. */
export function CreatePayoutWithAutoDetectedCurrency({ instantOnly, source }: Props) {
  const [currency, setCurrency] = useState<string>()
  if (!currency) return <CurrencyDetection instantOnly={instantOnly} onFound={setCurrency} />
  return (
    <CreatePayout
      currency={currency}
      initialPayoutType={instantOnly ? 'instant' : undefined}
      instantOnly={instantOnly}
      source={source}
    />
  )
}

function CurrencyDetection({
  instantOnly,
  onFound,
}: {
  instantOnly: boolean
  onFound: (currency: string) => void
}) {
  const { loads, instantCurrency, standardCurrency } = usePayoutFunds()
  const { isLoading, hasFailed, retry } = combineLoads(loads)
  const close = useRouterSafeModalDismiss()
  const found = instantOnly ? instantCurrency : (instantCurrency ?? standardCurrency)
  useEffect(() => {
    if (isLoading) return
    if (found) return onFound(found)
    if (hasFailed) return
    AppLogger.warn('CreatePayout: No available currency for payout')
    close()
  }, [isLoading, found, hasFailed, onFound, close])

  if (isLoading || found) return <LoadingScreen />
  return hasFailed ? <PayoutDataError onRetry={retry} /> : null
}
