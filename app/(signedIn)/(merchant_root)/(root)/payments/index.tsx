export { Payments as default } from '@/ui/screen/Payments/tab/Payments'
