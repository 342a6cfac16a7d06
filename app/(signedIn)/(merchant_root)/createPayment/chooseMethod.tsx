export { ChooseMethod as default } from '@/ui/screen/CreatePayment/ChooseMethod'
