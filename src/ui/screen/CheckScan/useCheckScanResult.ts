import { useFlow } from '@/navigation/useFlow'
import type { CheckScanErrorCode } from './checkScanMessages'
import { checkScanStore } from './checkScanStore'

const flowPath = '/(signedIn)/(merchant_root)/checkScan'

export function useCheckScanResult() {
  const flow = useFlow()
  return {
    showSuccess: () => flow.showResult(`${flowPath}/success`),
    showFailure: (errorCode: CheckScanErrorCode, errorMessage?: string) => {
      // Not a route parameter: a link could set it.
      checkScanStore.setTerminalFailureMessage(errorMessage)
      flow.showResult({ pathname: `${flowPath}/failure`, params: { errorCode } })
    },
  }
}
