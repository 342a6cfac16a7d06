export { KitSandbox as default } from '@/ui/screen/Debug/DesignSandbox/Kit/KitSandbox'
