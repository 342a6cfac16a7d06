import { type ReactNode, useCallback, useState } from 'react'
import { nameMissingResult } from '../../core/missingResult'
import useOnboardOntoDirectFinancialAccountCardoraMutation from './useOnboardOntoDirectFinancialAccountCardoraMutation'

export type DirectCardsOnboardingResult = {
  /** Also true while the requirements reload. */
  isSubmitting: boolean
  error: Error | null
  /** Resolves true once the account is onboarded and the requirements are reloaded. */
  onSubmit: () => Promise<boolean>
}

type Props = {
  /** Reloads whatever decides what the screen shows next. */
  refetchRequirements: () => Promise<unknown>
  children: (result: DirectCardsOnboardingResult) => ReactNode
}

const failed = 'Direct cards onboarding failed'

/** Signs the account up for cards that spend from its financial accounts. */
export function DirectCardsOnboardingHeadless({ refetchRequirements, children }: Props) {
  const [onboard] = useOnboardOntoDirectFinancialAccountCardoraMutation({
    component: 'DirectCardsOnboardingHeadless',
  })
  const [isSubmitting, setIsSubmitting] = useState(false)
  const [error, setError] = useState<Error | null>(null)

  const onSubmit = useCallback(async () => {
    setError(null)
    setIsSubmitting(true)
    try {
      const { error: refusal } = nameMissingResult(await onboard(), failed)
      if (refusal) throw refusal
      await refetchRequirements()
      return true
    } catch (reason) {
      setError(reason instanceof Error ? reason : new Error(failed))
      return false
    } finally {
      setIsSubmitting(false)
    }
  }, [onboard, refetchRequirements])

  return children({ isSubmitting, error, onSubmit })
}
