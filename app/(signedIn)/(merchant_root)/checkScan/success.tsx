import { CheckScanSuccessScreen } from '@/ui/screen/CheckScan/CheckScanSuccessScreen'

export default function CheckScanSuccessRoute() {
  return <CheckScanSuccessScreen />
}
