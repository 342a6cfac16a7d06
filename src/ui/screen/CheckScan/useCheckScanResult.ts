import { useFlow } from '@/navigation/useFlow'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import type { CheckScanErrorCode } from './checkScanMessages'

const flowPath = '/(signedIn)/(merchant_root)/checkScan'

export function useCheckScanResult() {
  const flow = useFlow()
  /** The pictures are not needed any more: nothing leads back from a result. */
  const showResult: typeof flow.showResult = (href) => {
    flow.showResult(href)
    checkScanStore.removeImages()
  }
  return {
    showSuccess: () => showResult(`${flowPath}/success`),
    showFailure: (errorCode: CheckScanErrorCode, errorMessage?: string) => {
      // Not a route parameter: a link could set it.
      checkScanStore.setTerminalFailureMessage(errorMessage)
      showResult({ pathname: `${flowPath}/failure`, params: { errorCode } })
    },
  }
}
