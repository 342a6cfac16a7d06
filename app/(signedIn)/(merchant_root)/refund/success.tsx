/*
 * Shows the outcome of a successful refund within its flow.
 */
import { RefundSuccessScreen } from '@/ui/screen/Payments/refund/RefundSuccessScreen'

export default function RefundSuccessRoute() {
  return <RefundSuccessScreen />
}
