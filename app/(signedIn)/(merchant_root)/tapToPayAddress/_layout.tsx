export { TapToPayAddressLayout as default } from '@/ui/screen/TapToPay/TapToPayAddressLayout'
