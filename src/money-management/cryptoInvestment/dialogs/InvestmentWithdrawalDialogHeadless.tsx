/*
 * Takes an amount out of a vault and shows whether that succeeded. `useInvestmentDialog` loads the
 * data, tracks the selected account and runs the submission. `getWithdrawal` turns the current
 * input into the request, and `onOutcome` turns the answer into a step and, for a refusal, an
 * error code.
 */
import { getGraphQLErrorCode } from '@wisp/data'
import { toApolloError } from '@wisp/data/errors'
import { type ReactNode, useState } from 'react'
import { useReports } from '../../core/scopedObservability'
import { useStep } from '../../core/useStep'
import { convertUSDCMinorToMajor } from '../vaultValues'
import { type InvestmentDialogResult, useInvestmentDialog } from './useInvestmentDialog'
import useWithdrawCryptoInvestmentMutation from './useWithdrawCryptoInvestmentMutation'

export type InvestmentWithdrawalStep = 'WITHDRAWAL' | 'SUCCESS' | 'ERROR'

export type InvestmentWithdrawalDialogResult = InvestmentDialogResult & {
  currentStep: InvestmentWithdrawalStep
  isSubmitting: boolean
  /** In millionths, also for an account in US dollars. */
  withdrawalAmount: number | null
  onWithdrawalAmountChange: (amount: number | null) => void
  onWithdraw: () => void
  /** Of the last refusal, for example "insufficient_balance". */
  withdrawalErrorCode: string | undefined
}

type Props = { vaultId: string; children: (result: InvestmentWithdrawalDialogResult) => ReactNode }

const component = 'InvestmentWithdrawalDialogHeadless'

/** Withdraws money from a vault to a financial account. */
export function InvestmentWithdrawalDialogHeadless({ vaultId, children }: Props) {
  const reports = useReports()
  const { currentStep, goTo } = useStep<InvestmentWithdrawalStep>({ initialStep: 'WITHDRAWAL' })
  const [withdrawalAmount, onWithdrawalAmountChange] = useState<number | null>(null)
  const [withdrawalErrorCode, setWithdrawalErrorCode] = useState<string>()
  const [withdraw] = useWithdrawCryptoInvestmentMutation({ component })

  const { result, submission } = useInvestmentDialog({
    component,
    vaultId,
    onLoadFailed: () => goTo('ERROR'),
    send: (variables: {
      amount: string
      currency: string
      from_vault: string
      to_financial_account: string
    }) => withdraw({ variables }),
    // An unknown outcome is reported but keeps the step, so the person can submit again. An
    // abandoned one matches no branch and changes nothing.
    onOutcome: (outcome) => {
      if (outcome.status === 'succeeded') goTo('SUCCESS')
      if (outcome.status === 'unknown')
        reports.error(`[${component}]: Failed to withdraw crypto: ${toApolloError(outcome.error).message}`)
      // A refusal, such as too low a balance, is not reported as an error. Its code goes to the
      // children, which can explain it on the error step.
      if (outcome.status === 'refused') {
        setWithdrawalErrorCode(getGraphQLErrorCode(toApolloError(outcome.error)))
        goTo('ERROR')
      }
    },
  })

  const getWithdrawal = () => {
    // Zero, negative amounts and NaN all fail this test. The undefined result keeps the submission
    // from sending anything.
    if (withdrawalAmount === null || !(withdrawalAmount > 0)) {
      reports.error(`[${component}]: Invalid withdrawal amount: ${withdrawalAmount}`)
      return undefined
    }
    // The amount is sent in whole units as text, so 100000000 millionths become "100". The money
    // goes to the account and currency selected in the dialog.
    return {
      amount: String(convertUSDCMinorToMajor(withdrawalAmount)),
      currency: result.selectedCurrency,
      from_vault: vaultId,
      to_financial_account: result.selectedAccountId,
    }
  }

  return children({
    ...result,
    currentStep,
    isSubmitting: submission.isSubmitting,
    withdrawalAmount,
    onWithdrawalAmountChange,
    // `getWithdrawal` is passed, not called, so the submission decides whether new input is
    // needed. After a lost answer it can repeat the earlier request instead.
    onWithdraw: () => void submission.submit(getWithdrawal),
    withdrawalErrorCode,
  })
}
