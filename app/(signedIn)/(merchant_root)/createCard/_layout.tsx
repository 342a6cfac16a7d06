export { CreateCardLayout as default } from '@/ui/screen/Balances/cards/CreateCardLayout'
