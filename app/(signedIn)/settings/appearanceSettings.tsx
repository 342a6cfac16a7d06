export { AppearanceSettings as default } from '@/ui/screen/Settings/AppearanceSettings'
