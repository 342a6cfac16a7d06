export { Payments as default } from '@/ui/screen/payments/tab/Payments'
