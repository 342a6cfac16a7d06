export { MirrelTab as default } from '@/ui/screen/Mirrel/MirrelTab'
