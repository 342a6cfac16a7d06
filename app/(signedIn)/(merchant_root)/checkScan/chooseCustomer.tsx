import { ChooseCustomer } from '@/ui/screen/Customers/picker/ChooseCustomer'

// Placeholder until checks can be scanned: a pick does not reach that flow yet, and is not tracked.
export default function CheckScanChooseCustomer() {
  return <ChooseCustomer />
}
