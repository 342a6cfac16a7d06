export { CustomerFormLayout as default } from '@/ui/screen/Customers/CustomerFormLayout'
