/*
 * Leads from a vault's terms to a deposit and its success, with one error step for failures on the
 * way. `useInvestmentDialog` supplies the loaded data, the selected account and the submission,
 * and this component adds the steps, the signing of the terms and the amount. A deposit is built
 * by `getDeposit` when it is submitted, and its outcome comes back through `onOutcome`, which
 * picks the next step.
 */
import { toApolloError } from '@wisp/data/errors'
import { type ReactNode, useEffect, useState } from 'react'
import { useBusy } from '@/utils/useBusy'
import { useReports } from '../../core/scopedObservability'
import { useStep } from '../../core/useStep'
import { getCryptoInvestmentInfoQuery } from '../useGetCryptoInvestmentInfoQuery'
import { convertUSDCMinorToMajor } from '../vaultValues'
import useDepositCryptoInvestmentMutation from './useDepositCryptoInvestmentMutation'
import { type InvestmentDialogResult, useInvestmentDialog } from './useInvestmentDialog'
import useSignCryptoInvestmentTermsMutation from './useSignCryptoInvestmentTermsMutation'

export type InvestmentOnboardingStep = 'ONBOARDING' | 'DEPOSIT' | 'DEPOSIT_SUCCESS' | 'ERROR'

export type InvestmentOnboardingDialogResult = InvestmentDialogResult & {
  currentStep: InvestmentOnboardingStep
  goTo: (step: InvestmentOnboardingStep) => void
  isSubmitting: boolean
  termsAccepted: boolean
  setTermsAccepted: (isAccepted: boolean) => void
  onAcceptTerms: () => Promise<void>
  /** In millionths, also for an account in US dollars. */
  depositAmount: number | null
  onDepositAmountChange: (amount: number | null) => void
  onDeposit: () => void
}

type Props = { vaultId: string; children: (result: InvestmentOnboardingDialogResult) => ReactNode }

const component = 'InvestmentOnboardingDialogHeadless'

/** Accepts a vault's terms, unless the business has done so, and then makes a deposit. */
export function InvestmentOnboardingDialogHeadless({ vaultId, children }: Props) {
  const reports = useReports()
  // Without an `onTransition`, `goTo` keeps its identity, so the effect below runs again just when
  // the terms or the step change.
  const { currentStep, goTo } = useStep<InvestmentOnboardingStep>({ initialStep: 'ONBOARDING' })
  const [termsAccepted, setTermsAccepted] = useState(false)
  const [depositAmount, onDepositAmountChange] = useState<number | null>(null)
  const [signTerms] = useSignCryptoInvestmentTermsMutation({ component })
  const [deposit] = useDepositCryptoInvestmentMutation({ component })
  const { isBusy: isSigning, run: runSigning } = useBusy()

  const { result, hasAcceptedTerms, submission, refetchOnClose } = useInvestmentDialog({
    component,
    vaultId,
    onLoadFailed: () => goTo('ERROR'),
    send: (variables: { amount: string; currency: string; toVault: string; fromFinancialAccount: string }) =>
      deposit({ variables }),
    // A refusal is final and leads to the error step. An unknown outcome is reported too but stays
    // on the deposit step, where the same deposit can be sent again. An abandoned one changes
    // nothing and is not reported.
    onOutcome: (outcome) => {
      if (outcome.status === 'succeeded') return goTo('DEPOSIT_SUCCESS')
      if (outcome.status === 'abandoned') return undefined
      reports.error(`[${component}]: Failed to deposit crypto: ${toApolloError(outcome.error).message}`)
      return outcome.status === 'refused' ? goTo('ERROR') : undefined
    },
  })

  // Also for someone who starts again after an error.
  useEffect(() => {
    if (hasAcceptedTerms && currentStep === 'ONBOARDING') goTo('DEPOSIT')
  }, [hasAcceptedTerms, currentStep, goTo])

  const acceptTerms = async () => {
    const { error } = await signTerms({ variables: { vaultId } })
    if (error) {
      reports.error(`[${component}]: Failed to sign crypto investment terms: ${error.message}`)
      return goTo('ERROR')
    }
    // Signing changes the list of vaults, which the screen beneath shows. It is loaded again when
    // the dialog closes, not now.
    refetchOnClose([getCryptoInvestmentInfoQuery])
    return goTo('DEPOSIT')
  }

  const getDeposit = () => {
    // The negated comparison also catches NaN, which `depositAmount <= 0` would let through.
    // Returning undefined means that nothing is sent.
    if (depositAmount === null || !(depositAmount > 0)) {
      reports.error(`[${component}]: Invalid deposit amount: ${depositAmount}`)
      return undefined
    }
    // The amount goes out in whole units as text: 2500000 millionths become "2.5".
    return {
      amount: String(convertUSDCMinorToMajor(depositAmount)),
      currency: result.selectedCurrency,
      toVault: vaultId,
      fromFinancialAccount: result.selectedAccountId,
    }
  }

  return children({
    ...result,
    currentStep,
    // Wraps the plain `goTo` for the children. `onOutcome` uses the plain one, so reaching the
    // success does not reset the submission, while leaving it does.
    goTo: (step) => {
      // Someone who returns from the success makes another deposit.
      if (step !== 'DEPOSIT_SUCCESS' && submission.state.status === 'succeeded') submission.startOver()
      goTo(step)
    },
    isSubmitting: isSigning || submission.isSubmitting,
    termsAccepted,
    setTermsAccepted,
    // A second call while the first is still signing sends no second request.
    onAcceptTerms: () => runSigning(acceptTerms),
    depositAmount,
    onDepositAmountChange,
    onDeposit: () => void submission.submit(getDeposit),
  })
}
