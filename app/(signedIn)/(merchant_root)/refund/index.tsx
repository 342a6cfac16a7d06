/*
 * Shows the refund form as the first screen of its flow.
 */
import { RefundScreen } from '@/ui/screen/Payments/refund/RefundScreen'

export default function RefundRoute() {
  return <RefundScreen />
}
