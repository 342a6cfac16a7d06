export { SettingsLayout as default } from '@/ui/screen/Settings/SettingsLayout'
