import { type ReactNode, useState } from 'react'
import { useOnce } from '@/utils/useOnce'
import { useStep } from '../core/useStep'
import { type Hpke, useCompleteWalletExport, type WalletExport } from './useCompleteWalletExport'

export type CompleteWalletExportStep = 'CONFIRM' | 'SAVE' | 'ERROR'

export type CompleteWalletExportResult = Partial<WalletExport> & {
  currentStep: CompleteWalletExportStep
  isSubmitting: boolean
  isLivemode: boolean
  onConfirmExport: () => Promise<void>
  onWalletExportComplete: () => void
  onClose: () => void
}

type Props<Key> = {
  financialAccountId: string
  isLivemode: boolean
  hpke: Hpke<Key>
  /** For the dialog's Ui, which calls it. */
  onWalletExportComplete: () => void
  onClose: () => void
  children: (result: CompleteWalletExportResult) => ReactNode
}

/** Exports a wallet's private key and hands it to the Ui. It is kept only until the dialog closes. */
export function CompleteWalletExportDialogHeadless<Key>({
  financialAccountId,
  isLivemode,
  hpke,
  onWalletExportComplete,
  onClose,
  children,
}: Props<Key>) {
  const { currentStep, goTo } = useStep<CompleteWalletExportStep>({ initialStep: 'CONFIRM' })
  const [walletExport, setWalletExport] = useState<WalletExport>()
  const [completeExport, { loading }] = useCompleteWalletExport({ isLivemode, hpke })
  // A second completion could fail and so hide the key that the first one got.
  const runOnce = useOnce()

  const complete = async () => {
    const { data } = await completeExport(financialAccountId)
    if (!data?.privateKey) return goTo('ERROR')
    setWalletExport(data)
    return goTo('SAVE')
  }

  return children({
    currentStep,
    privateKey: walletExport?.privateKey,
    walletAddress: walletExport?.walletAddress,
    isSubmitting: loading,
    isLivemode,
    onConfirmExport: () => runOnce(complete),
    onWalletExportComplete,
    onClose,
  })
}
