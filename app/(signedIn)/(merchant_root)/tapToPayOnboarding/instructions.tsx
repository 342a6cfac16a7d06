export { TapToPayOnboardingInstructions as default } from '@/ui/screen/TapToPay/TapToPayOnboardingInstructions'
