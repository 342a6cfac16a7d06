export { CustomerFormLayout as default } from '@/ui/screen/Customers/form/CustomerFormLayout'
