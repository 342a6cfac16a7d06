export { CardholderRootLayout as default } from '@/ui/screen/Balances/cards/CardholderRootLayout'

export const unstable_settings = { initialRouteName: 'cards/index' }
