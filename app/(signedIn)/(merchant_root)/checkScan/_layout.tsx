export { CheckScanLayout as default } from '@/ui/screen/CheckScan/CheckScanLayout'

/**
 * The flow starts at the guidance, since it has no index.
 */
export const unstable_settings = { initialRouteName: 'guidance' }
