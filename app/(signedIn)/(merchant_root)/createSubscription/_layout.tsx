export { CreateSubscription as default } from '@/ui/screen/CreateSubscription/CreateSubscription'
