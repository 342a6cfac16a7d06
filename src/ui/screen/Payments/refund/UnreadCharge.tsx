import { useEffect, useEffectEvent, useState } from 'react'
import useChargeQuery from '../queries/useChargeQuery'

const retryInterval = 3000

/** After a gateway timeout the refund may still be running on the server, and the first read misses it. */
const secondReadDelay = 4000

type Props = { chargeId: string; onRead: () => void }

/** Refetches a charge now and again a few seconds later, which updates every screen, then calls `onRead`. */
export function UnreadCharge({ chargeId, onRead }: Props) {
  const [step, setStep] = useState<'first' | 'pause' | 'second'>('first')

  useEffect(() => {
    if (step !== 'pause') return
    const timer = setTimeout(() => setStep('second'), secondReadDelay)
    return () => clearTimeout(timer)
  }, [step])

  if (step === 'pause') return null
  return <ChargeRead chargeId={chargeId} onRead={step === 'first' ? () => setStep('pause') : onRead} />
}

/** Fetches a charge, retrying until the request succeeds. */
function ChargeRead({ chargeId, onRead }: Props) {
  const { data, loading, error, refetch } = useChargeQuery({
    variables: { input: { charge: chargeId } },
    fetchPolicy: 'network-only',
    component: 'RefundOperation',
  })
  const isRead = Boolean(data?.v1ChargesCharge) && !loading && !error
  const finish = useEffectEvent(onRead)
  const ask = useEffectEvent(() => void refetch().catch(() => {}))

  useEffect(() => {
    if (isRead) finish()
  }, [isRead])

  // An interval, because a repeated failure may not change the query's state and so would not re-run the effect.
  const hasFailed = Boolean(error)
  useEffect(() => {
    if (!hasFailed) return
    const timer = setInterval(ask, retryInterval)
    return () => clearInterval(timer)
  }, [hasFailed])

  return null
}
