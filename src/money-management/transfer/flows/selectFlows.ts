import { useStable } from '@/utils/useStable'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { TransferFlowDefinition, TransferFlowKind } from './TransferFlowDefinition'

type Choice = TransferEndpoint | null | undefined

/** The definitions that serve this pair. */
export const getSelectedProviders = (
  providers: readonly TransferFlowDefinition[],
  source: Choice,
  destination: Choice,
): TransferFlowDefinition[] =>
  providers.filter((flow) => {
    if (source ? !flow.isValidSource({ source }).isValid : flow.isSourceRequired) return false
    if (!destination || !flow.isValidDestination({ destination }).isValid) return false
    return !source || !flow.isSourceRequired || flow.isValidFlow({ source, destination }).isValid
  })

/** `only` wins over `except`. */
export type FlowFilter = { only?: readonly TransferFlowKind[]; except?: readonly TransferFlowKind[] }

type Options = {
  /** What the provider hooks returned; undefined for a flow that is not open to the user. */
  providers: readonly (TransferFlowDefinition | undefined)[]
  flowFilter?: FlowFilter
}

/** The flows on offer. The list keeps its identity while the definitions stay the same. */
export function useFlowProviders({
  providers,
  flowFilter: { only, except } = {},
}: Options): readonly TransferFlowDefinition[] {
  const offered = providers
    .filter((definition) => definition !== undefined)
    .filter(({ flow }) => (only ? only.includes(flow) : !except?.includes(flow)))
  return useStable(offered)
}
