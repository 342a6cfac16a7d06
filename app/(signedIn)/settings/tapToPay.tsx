export { TapToPaySettings as default } from '@/ui/screen/TapToPay/TapToPaySettings'
