export { TwoFactorSetup as default } from '@/ui/screen/Activation/TwoFactorSetup'
