export { CustomerDetail as default } from '@/ui/screen/Customers/detail/CustomerDetail'
