export { TapToPayOnboardingLayout as default } from '@/ui/screen/TapToPay/TapToPayOnboardingLayout'
