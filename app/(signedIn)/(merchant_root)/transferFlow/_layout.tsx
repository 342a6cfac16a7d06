export { TransferFlowLayout as default } from '@/ui/screen/Transfer/TransferFlowLayout'

export const unstable_settings = { initialRouteName: 'input' }
