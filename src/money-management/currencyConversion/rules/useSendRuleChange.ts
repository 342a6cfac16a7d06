import { useRefetchQueries } from '@wisp/data'
import { useCallback } from 'react'
import { listConversionRulesQuery } from './useListConversionRulesQuery'

/** Returns a function that waits for a change of the rules and then refetches every list of them. */
export function useSendRuleChange() {
  const refetchQueries = useRefetchQueries()
  return useCallback(
    async <Outcome>(request: Promise<Outcome>): Promise<Outcome> => {
      const outcome = await request
      // After a failure too: the change may have arrived although its response was lost.
      void refetchQueries([listConversionRulesQuery])
      return outcome
    },
    [refetchQueries],
  )
}
