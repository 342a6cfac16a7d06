export { InvoiceDetail as default } from '@/ui/screen/Invoices/InvoiceDetail'
