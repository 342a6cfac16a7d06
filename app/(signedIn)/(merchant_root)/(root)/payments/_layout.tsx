export { PaymentsLayout as default } from '@/ui/screen/payments/tab/PaymentsLayout'

export const unstable_settings = { initialRouteName: 'index' }
