import { useEffect, useEffectEvent } from 'react'
import useChargeQuery from '../queries/useChargeQuery'

const retryInterval = 3000

/** Asks the server for a charge until it answers. All screens then show what is true. */
export function UnreadCharge({ chargeId, onRead }: { chargeId: string; onRead: () => void }) {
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
