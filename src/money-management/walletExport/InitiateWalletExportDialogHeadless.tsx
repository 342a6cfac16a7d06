/*
 * Drives the dialog that requests a wallet export and leaves the rendering to `children`, which
 * receives the step, the loading state and the callbacks. The step starts at CONFIRM and moves to
 * SUCCESS or ERROR with the outcome of the request.
 */
import type { ReactNode } from 'react'
import { useOnce } from '@/utils/useOnce'
import { useRefetchOnClose } from '../core/useRefetchOnClose'
import { useStep } from '../core/useStep'
import { getCryptoInvestmentInfoByIdQuery } from '../cryptoInvestment/useGetCryptoInvestmentInfoByIdQuery'
import { getWalletExportStatusQuery } from './useGetWalletExportStatusQuery'
import useInitiateWalletExportMutation from './useInitiateWalletExportMutation'

export type InitiateWalletExportStep = 'CONFIRM' | 'SUCCESS' | 'ERROR'

export type InitiateWalletExportResult = {
  currentStep: InitiateWalletExportStep
  isSubmitting: boolean
  onRequestExport: () => Promise<void>
  onClose: () => void
}

type Props = {
  financialAccountId: string
  onClose: () => void
  children: (result: InitiateWalletExportResult) => ReactNode
}

/** Asks the server to prepare the export of an account's wallet. */
export function InitiateWalletExportDialogHeadless({ financialAccountId, onClose, children }: Props) {
  const { currentStep, goTo } = useStep<InitiateWalletExportStep>({ initialStep: 'CONFIRM' })
  const refetchOnClose = useRefetchOnClose()
  const [initiate, { loading }] = useInitiateWalletExportMutation({
    component: 'InitiateWalletExportDialogHeadless',
  })
  // A second request would be refused, and its error would replace the success.
  const runOnce = useOnce()

  const requestExport = async () => {
    const { error } = await initiate({ variables: { faId: financialAccountId } })
    // The failure is read from the result, so the error step depends on `initiate` resolving with
    // `error`.
    if (error) return goTo('ERROR')
    // Reached after a success alone: a failed request hands over no queries to refetch.
    refetchOnClose([getCryptoInvestmentInfoByIdQuery, getWalletExportStatusQuery])
    return goTo('SUCCESS')
  }
  return children({
    currentStep,
    isSubmitting: loading,
    onRequestExport: () => runOnce(requestExport),
    onClose,
  })
}
