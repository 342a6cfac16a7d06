export { CustomerDetail as default } from '@/ui/screen/Customers/CustomerDetail'
