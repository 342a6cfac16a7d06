/*
 * Shows that the check scan succeeded; closing it ends the whole flow.
 */
import { useFlow } from '@/navigation/useFlow'
import { CheckScanSuccessScreen } from '@/ui/screen/CheckScan/CheckScanSuccessScreen'

export default function CheckScanSuccessRoute() {
  return <CheckScanSuccessScreen onClose={useFlow().close} />
}
