export { GetHelp as default } from '@/ui/screen/Settings/help/GetHelp'
