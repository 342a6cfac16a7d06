/*
 * Shows the scanned check for review. `useCheckScanResult` supplies what happens on success and on
 * failure, while closing ends the flow.
 */
import { useFlow } from '@/navigation/useFlow'
import { useCheckScanResult } from '@/ui/screen/CheckScan/useCheckScanResult'
import { ReviewCheckScreen } from '@/ui/screen/CheckScan/ReviewCheckScreen'

export default function ReviewCheckRoute() {
  const { showSuccess, showFailure } = useCheckScanResult()
  return <ReviewCheckScreen onClose={useFlow().close} onSuccess={showSuccess} onFailure={showFailure} />
}
