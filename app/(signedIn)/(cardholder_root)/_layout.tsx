// Without settings: an initial route here would take the address "/cards" away from the merchants' tab.
export { CardholderRootLayout as default } from '@/ui/screen/Balances/cards/CardholderRootLayout'
