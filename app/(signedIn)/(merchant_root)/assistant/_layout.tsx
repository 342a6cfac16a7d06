export { Assistant as default } from '@/ui/screen/Assistant/Assistant'
