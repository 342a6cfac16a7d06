export { SendReceiptLayout as default } from '@/ui/screen/CreatePayment/SendReceiptLayout'
