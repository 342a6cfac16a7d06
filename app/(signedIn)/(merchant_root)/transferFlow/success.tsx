export { TransferSuccessScreen as default } from '@/ui/screen/Transfer/outcome/TransferSuccessScreen'
