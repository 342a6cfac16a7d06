export { OpenSourceLibraries as default } from '@/ui/screen/Settings/OpenSourceLibraries'
