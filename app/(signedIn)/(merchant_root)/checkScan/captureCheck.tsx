/*
 * Shows the check camera and lets its close button end the whole flow.
 */
import { useFlow } from '@/navigation/useFlow'
import { CaptureCheckScreen } from '@/ui/screen/CheckScan/CaptureCheckScreen'

export default function CaptureCheckRoute() {
  return <CaptureCheckScreen onClose={useFlow().close} />
}
