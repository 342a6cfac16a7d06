export { SettingsHome as default } from '@/ui/screen/Settings/SettingsHome'
