import { useRef, useState } from 'react'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useIsMounted } from '@/utils/useIsMounted'
import { useV1LazyQuery } from '@wisp/data/v1/useV1LazyQuery'
import { chargeQuery } from '../queries/useChargeQuery'

const retryInterval = 3000

/** After a gateway timeout the refund may still be running on the server, and the first read misses it. */
const secondReadDelay = 4000

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** The charges of refunds with an unknown outcome. Each stays one until it has been read again, which updates every screen. */
export function useUnreadCharges() {
  const moneyMoved = useMoneyMoved()
  const [read] = useV1LazyQuery(chargeQuery, { fetchPolicy: 'network-only', component: 'RefundOperation' })
  const [unreadCharges, setUnreadCharges] = useState<readonly string[]>([])
  /** The latest reading of each charge. An earlier one is stale: it may have missed the latest refund. */
  const readings = useRef(new Map<string, object>())
  // A refund may end after the sign-out, and could never be read again.
  const isMounted = useIsMounted()

  const readAgain = async (charge: string) => {
    const reading = {}
    const isLatest = () => isMounted.current && readings.current.get(charge) === reading
    const readUntilAnswered = async () => {
      while (isLatest()) {
        const answer = await read({ variables: { input: { charge } } }).catch(() => undefined)
        if (answer?.data?.v1ChargesCharge && !answer.error) return
        await wait(retryInterval)
      }
    }

    readings.current.set(charge, reading)
    setUnreadCharges((all) => [...all.filter((other) => other !== charge), charge])
    await readUntilAnswered()
    await wait(secondReadDelay)
    await readUntilAnswered()
    if (!isLatest()) return
    readings.current.delete(charge)
    setUnreadCharges((all) => all.filter((other) => other !== charge))
    // Reading the charge updates neither list rows nor balances.
    moneyMoved()
  }

  return { unreadCharges, readAgain: (charge: string) => void readAgain(charge) }
}
