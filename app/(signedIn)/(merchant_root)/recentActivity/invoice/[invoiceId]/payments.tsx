export { InvoicePaymentsList as default } from '@/ui/screen/Invoices/detail/InvoicePaymentsList'
