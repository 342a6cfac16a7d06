import type { ReactNode } from 'react'
import { useStable } from '@/utils/useStable'
import { V1Context, type V1ContextInput } from './V1Context'

export type V1ProviderProps = Omit<V1ContextInput, 'betaHeaders'> & { children?: ReactNode }

/** Says for which account and mode the REST calls below it act. */
export function V1Provider({ accountId, id, liveMode, apiKey, children }: V1ProviderProps) {
  return <V1Context value={useStable({ accountId, id, liveMode, apiKey })}>{children}</V1Context>
}
