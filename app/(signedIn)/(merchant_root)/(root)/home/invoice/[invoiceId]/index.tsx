export { InvoiceDetail as default } from '@/ui/screen/Invoices/detail/InvoiceDetail'
