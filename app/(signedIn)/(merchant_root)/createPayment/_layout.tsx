export { CreatePaymentLayout as default } from '@/ui/screen/CreatePayment/CreatePaymentLayout'

/**
 * Keeps the payment form beneath a step that a link opens.
 */
export const unstable_settings = { initialRouteName: 'index' }
