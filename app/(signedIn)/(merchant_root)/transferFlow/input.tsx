export { TransferInputScreen as default } from '@/ui/screen/Transfer/TransferInputScreen'
