import { closeFlow } from '@/navigation/closeFlow'
import { CheckScanSuccessScreen } from '@/ui/screen/CheckScan/CheckScanSuccessScreen'

export default function CheckScanSuccessRoute() {
  return <CheckScanSuccessScreen onClose={closeFlow} />
}
