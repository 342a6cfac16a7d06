import { closeFlow } from '@/navigation/closeFlow'
import { showFailure, showSuccess } from '@/ui/screen/CheckScan/checkScanResult'
import { ReviewCheckScreen } from '@/ui/screen/CheckScan/ReviewCheckScreen'

export default function ReviewCheckRoute() {
  return <ReviewCheckScreen onClose={closeFlow} onSuccess={showSuccess} onFailure={showFailure} />
}
