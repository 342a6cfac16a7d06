export { CustomersIndex as default } from '@/ui/screen/Customers/list/CustomersIndex'
