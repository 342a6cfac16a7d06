export { CheckScanChooseCustomer as default } from '@/ui/screen/CheckScan/CheckScanChooseCustomer'
