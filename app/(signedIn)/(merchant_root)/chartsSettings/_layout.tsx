export { ChartsSettingsLayout as default } from '@/ui/screen/Home/ChartsSettingsLayout'
