export { CreateCardRoute as default } from '@/ui/screen/Balances/cards/createCard/CreateCardRoute'
