/*
 * Polls an account's capabilities while a held stablecoin is pending and reports each one that
 * becomes ready. Query data is copied into state with its account id, the pending list is derived
 * from that copy, and the list in turn switches polling on or off. An effect then compares the
 * list with the previous one.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useStable } from '@/utils/useStable'
import {
  getPendingCurrencies,
  type PendingCurrency,
  stablecoinCapabilities,
} from './holdCurrenciesCapabilities'
import useHoldCurrenciesCapabilitiesQuery from './useHoldCurrenciesCapabilitiesQuery'

type Options = {
  accountId?: string
  /** In lower case. */
  holdsCurrencies?: readonly string[]
  enabled?: boolean
  useSplitReads?: boolean
  /** Called once for each currency that has become ready. */
  onComplete?: (completed: { currency: string }) => void
}

type Answer = { accountId?: string; capabilities?: readonly { id: string; status: string }[] }

const POLL_INTERVAL_MS = 5000
const none: readonly PendingCurrency[] = []

/** The stablecoins that the account holds but cannot use yet. Asks again until there are none left. */
export function usePendingStablecoinCurrencies({
  accountId,
  holdsCurrencies,
  enabled = true,
  useSplitReads = false,
  onComplete,
}: Options): { pendingCurrencies: readonly PendingCurrency[]; loading: boolean } {
  const isOn = enabled && Boolean(accountId)
  // The last good answer: after a failed poll there is no data, but the currencies are still pending.
  const [answer, setAnswer] = useState<Answer>({})
  // An answer for another account is ignored, so nothing of it shows after a switch.
  const { capabilities } = answer.accountId === accountId ? answer : {}
  const pendingCurrencies = useStable(
    isOn && capabilities && holdsCurrencies ? getPendingCurrencies(capabilities, holdsCurrencies) : none,
  )

  const { data, loading } = useHoldCurrenciesCapabilitiesQuery({
    component: 'usePendingStablecoinCurrencies',
    skip: !isOn,
    pollInterval: pendingCurrencies.length > 0 ? POLL_INTERVAL_MS : 0,
    variables: {
      input: {
        account: accountId ?? '',
        types: useSplitReads ? stablecoinCapabilities.split : stablecoinCapabilities.joint,
      },
      v1Context: {},
    },
  })
  const latest = data?.accountCapabilities?.data
  // Sets state while rendering; the comparison ends this after one extra render, since the stored
  // answer then matches.
  if (isOn && latest && (latest !== answer.capabilities || accountId !== answer.accountId))
    setAnswer({ accountId, capabilities: latest })

  const previous = useRef({ answer, pendingCurrencies })
  const announce = useEffectEvent(() => {
    const before = previous.current
    previous.current = { answer, pendingCurrencies }
    // Without a new answer, or with the first one for this account, a shorter list does not mean
    // that a capability became active.
    if (before.answer === answer || before.answer.accountId !== accountId) return
    for (const { currency } of before.pendingCurrencies) {
      const isStillPending = pendingCurrencies.some((pending) => pending.currency === currency)
      // A currency that is no longer held also leaves the list, but has not become ready.
      if (!isStillPending && holdsCurrencies?.includes(currency)) onComplete?.({ currency })
    }
  })
  useEffect(() => announce(), [answer, pendingCurrencies])

  return { pendingCurrencies, loading }
}
