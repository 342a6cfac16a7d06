export { TransferFailureScreen as default } from '@/ui/screen/Transfer/frame/TransferFailureScreen'
