export { SubscriptionsList as default } from '@/ui/screen/Subscriptions/list/SubscriptionsList'
