// Exports no route settings: an initial route here would take the path "/cards" away from the merchants' tab.
export { CardholderRootLayout as default } from '@/ui/screen/Balances/cards/cardholder/CardholderRootLayout'
