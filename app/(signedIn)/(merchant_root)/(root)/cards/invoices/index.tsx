export { InvoicesList as default } from '@/ui/screen/Invoices/list/InvoicesList'
