export { redirectSystemPath } from '@/navigation/deepLinks/redirectSystemPath'
