import { useEffect, useState } from 'react'
import { createPaymentStore, type CreatePaymentType } from '../createPaymentStore'

export type OfferedMethod = { type: CreatePaymentType; isUsable: boolean }

/** The user's choice, or until there is one: the preselected method, the one used last, or the first usable one. */
export function useSelectedMethod(offered: readonly OfferedMethod[]) {
  const [picked, setPicked] = useState<CreatePaymentType>()
  // Null until it has been read, so that no other method is shown for a moment.
  const [lastUsed, setLastUsed] = useState<CreatePaymentType | 'none' | null>(null)
  const preselected = createPaymentStore.usePreselectedPaymentMethod()

  useEffect(() => {
    void createPaymentStore.loadLastSelectedPaymentMethod().then((method) => setLastUsed(method ?? 'none'))
  }, [])

  const isUsable = (type: CreatePaymentType) => offered.some((one) => one.type === type && one.isUsable)
  const first = [preselected, lastUsed, ...offered.map(({ type }) => type)].find(
    (type): type is CreatePaymentType =>
      Boolean(type) && type !== 'none' && isUsable(type as CreatePaymentType),
  )
  const selected = picked && isUsable(picked) ? picked : lastUsed === null ? undefined : first
  return { selected, select: setPicked }
}
