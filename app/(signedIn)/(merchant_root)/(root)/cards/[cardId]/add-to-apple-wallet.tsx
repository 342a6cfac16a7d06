export { AddToAppleWalletScreen as default } from '@/ui/screen/Balances/cards/addToWallet/AddToAppleWalletScreen'
