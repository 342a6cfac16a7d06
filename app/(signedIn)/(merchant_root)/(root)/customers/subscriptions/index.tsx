export { SubscriptionsList as default } from '@/ui/screen/Subscriptions/SubscriptionsList'
