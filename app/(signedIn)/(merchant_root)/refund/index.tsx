import { RefundScreen } from '@/ui/screen/payments/refund/RefundScreen'

export default function RefundRoute() {
  return <RefundScreen />
}
