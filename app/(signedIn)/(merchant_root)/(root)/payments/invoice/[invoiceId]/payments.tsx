export { InvoicePaymentsList as default } from '@/ui/screen/Invoices/InvoicePaymentsList'
