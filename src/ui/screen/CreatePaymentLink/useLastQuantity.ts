import { useState } from 'react'

/** The quantity, or the last one while it is 0, so that a counter does not jump while it fades out. */
export function useLastQuantity(quantity: number): number {
  const [last, setLast] = useState(quantity || 1)
  if (quantity > 0 && quantity !== last) setLast(quantity)
  return quantity || last
}
