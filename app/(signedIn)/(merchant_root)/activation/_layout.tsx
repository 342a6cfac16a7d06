export { ActivationLayout as default } from '@/ui/screen/Activation/ActivationLayout'
