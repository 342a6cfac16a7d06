export { InAppBrowser as default } from '@/ui/screen/Settings/InAppBrowser'
