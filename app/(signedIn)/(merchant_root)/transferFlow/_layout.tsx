export { TransferFlowLayout as default } from '@/ui/screen/Transfer/frame/TransferFlowLayout'

/**
 * The flow starts at the amount input, since it has no index.
 */
export const unstable_settings = { initialRouteName: 'input' }
