import { useEffect, useState } from 'react'
import { createPaymentStore, type CreatePaymentType } from '@/ui/records/payment/createPaymentStore'

export type OfferedMethod = { type: CreatePaymentType; isUsable: boolean }

/** The user's choice, or until there is one: the preselected method, the one used last, or the first usable one. */
export function useSelectedMethod(offered: readonly OfferedMethod[]) {
  const [picked, setPicked] = useState<CreatePaymentType>()
  // Undefined until it has been read, so that no other method is shown for a moment.
  const [lastUsed, setLastUsed] = useState<{ method: CreatePaymentType | undefined }>()
  const preselected = createPaymentStore.usePreselectedPaymentMethod()

  useEffect(() => {
    void createPaymentStore.loadLastSelectedPaymentMethod().then((method) => setLastUsed({ method }))
  }, [])

  const isUsable = (type: CreatePaymentType | undefined) =>
    offered.some((one) => one.type === type && one.isUsable)
  const getDefault = () =>
    lastUsed && [preselected, lastUsed.method, ...offered.map(({ type }) => type)].find(isUsable)
  const selected = isUsable(picked) ? picked : getDefault()
  return { selected, select: setPicked }
}
