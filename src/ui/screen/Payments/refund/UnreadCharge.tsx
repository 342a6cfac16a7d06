import { useEffect, useEffectEvent, useState } from 'react'
import useChargeQuery from '../queries/useChargeQuery'

const retryInterval = 3000

/** After a gateway timeout the refund may still be running on the server, and the first read misses it. */
const secondReadDelay = 4000

type Props = { chargeId: string; onRead: () => void }

/** Reads a charge now and once more a few seconds later, which updates every screen. `onRead` follows the second. */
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

/** Asks the server for a charge until it answers. */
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

  // The next failure may be no news to the query: the timer goes on by itself.
  const hasFailed = Boolean(error)
  useEffect(() => {
    if (!hasFailed) return
    const timer = setInterval(ask, retryInterval)
    return () => clearInterval(timer)
  }, [hasFailed])

  return null
}
