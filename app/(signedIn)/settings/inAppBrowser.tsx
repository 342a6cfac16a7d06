export { InAppBrowser as default } from '@/ui/screen/Settings/help/InAppBrowser'
