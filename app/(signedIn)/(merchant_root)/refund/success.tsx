import { RefundSuccessScreen } from '@/ui/screen/payments/refund/RefundSuccessScreen'

export default function RefundSuccessRoute() {
  return <RefundSuccessScreen />
}
