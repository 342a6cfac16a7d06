import { ReviewCheckScreen } from '@/ui/screen/CheckScan/ReviewCheckScreen'

export default function ReviewCheckRoute() {
  return <ReviewCheckScreen />
}
