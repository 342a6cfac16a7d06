export { TapToPayOnboardingComplete as default } from '@/ui/screen/TapToPay/TapToPayOnboardingComplete'
