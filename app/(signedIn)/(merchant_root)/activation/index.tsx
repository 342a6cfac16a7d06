export { ActivationScreen as default } from '@/ui/screen/Activation/ActivationScreen'
