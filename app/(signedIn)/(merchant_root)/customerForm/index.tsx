import { CustomerEditOrCreate } from '@/ui/screen/Customers/CustomerEditOrCreate'

export default function CustomerFormIndex() {
  return <CustomerEditOrCreate />
}
