/*
 * Leads a finished deposit to its result screen; a failure message is stored before the screen
 * opens, so that it is there to be read.
 */
import { showFlowResult } from '@/navigation/showFlowResult'
import type { CheckScanErrorCode } from './checkScanMessages'
import { checkScanStore } from './checkScanStore'

const flow = '/(signedIn)/(merchant_root)/checkScan'

export const showSuccess = () => showFlowResult(`${flow}/success`)

export function showFailure(errorCode: CheckScanErrorCode, errorMessage?: string): void {
  // Not a route parameter: a link could set it.
  checkScanStore.setTerminalFailureMessage(errorMessage)
  showFlowResult({ pathname: `${flow}/failure`, params: { errorCode } })
}
