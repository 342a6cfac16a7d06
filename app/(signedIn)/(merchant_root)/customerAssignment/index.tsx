export { CustomerAssignment as default } from '@/ui/screen/Customers/picker/CustomerAssignment'
