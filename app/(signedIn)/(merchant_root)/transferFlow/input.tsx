export { TransferInputScreen as default } from '@/ui/screen/Transfer/input/TransferInputScreen'
