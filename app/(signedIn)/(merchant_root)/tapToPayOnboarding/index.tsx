export { TapToPayOnboarding as default } from '@/ui/screen/TapToPay/TapToPayOnboarding'
