export { Settings as default } from '@/ui/screen/Settings/Settings'
