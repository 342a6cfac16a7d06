import { CheckScanGuidanceScreen } from '@/ui/screen/CheckScan/CheckScanGuidanceScreen'

export default function GuidanceRoute() {
  return <CheckScanGuidanceScreen />
}
