export { CreateCardLayout as default } from '@/ui/screen/Balances/cards/createCard/CreateCardLayout'
