export { CustomerAssignmentLayout as default } from '@/ui/screen/Customers/picker/CustomerAssignmentLayout'
