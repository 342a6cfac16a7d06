export { AccountSwitcher as default } from '@/ui/screen/Settings/AccountSwitcher'
