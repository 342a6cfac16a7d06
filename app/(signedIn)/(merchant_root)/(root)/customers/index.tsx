export { CustomersIndex as default } from '@/ui/screen/Customers/CustomersIndex'
