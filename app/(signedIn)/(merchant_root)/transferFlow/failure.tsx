export { TransferFailureScreen as default } from '@/ui/screen/Transfer/TransferFailureScreen'
