/*
 * Reads a payout through its own metadata query and passes the metadata to a render function, with
 * null while it loads.
 */
import type { ReactNode } from 'react'
import { readPayout } from './readPayout'
import usePayoutMetadataQuery from './usePayoutMetadataQuery'

export type PayoutMetadataResult = { status: 'loading' | 'success'; metadata: Record<string, unknown> | null }

type Props = { payoutId: string; children: (result: PayoutMetadataResult) => ReactNode }

export function PayoutDetailMetadataHeadless({ payoutId, children }: Props) {
  const payout = readPayout(
    usePayoutMetadataQuery({
      variables: { input: { payout: payoutId } },
      component: 'PayoutDetailMetadataHeadless',
    }),
  )
  if (!payout) return children({ status: 'loading', metadata: null })
  const { metadata } = payout
  // Anything but an object becomes null. A null value passes the test too, since `typeof null` is
  // 'object', and stays null.
  return children({
    status: 'success',
    metadata: typeof metadata === 'object' ? (metadata as Record<string, unknown> | null) : null,
  })
}
