export { TapToPayAddressScreen as default } from '@/ui/screen/TapToPay/TapToPayAddressScreen'
