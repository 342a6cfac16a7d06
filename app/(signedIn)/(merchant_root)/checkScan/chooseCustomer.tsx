import { ChooseCustomer } from '@/ui/screen/Customers/ChooseCustomer'

export default function CheckScanChooseCustomer() {
  return <ChooseCustomer />
}
