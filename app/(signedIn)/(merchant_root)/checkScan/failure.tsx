import { CheckScanFailureScreen } from '@/ui/screen/CheckScan/CheckScanFailureScreen'

export default function CheckScanFailureRoute() {
  return <CheckScanFailureScreen />
}
