export { CustomerAssignment as default } from '@/ui/screen/Customers/CustomerAssignment'
