import type { ReactNode } from 'react'
import { useStable } from '@/utils/useStable'
import { V1Context, type V1ContextInput } from './V1Context'

export type V1ProviderProps = Omit<V1ContextInput, 'betaHeaders'> & { children?: ReactNode }

/** Provides the account and mode for the REST calls in its subtree. */
export function V1Provider({ accountId, id, liveMode, apiKey, children }: V1ProviderProps) {
  return <V1Context value={useStable({ accountId, id, liveMode, apiKey })}>{children}</V1Context>
}
