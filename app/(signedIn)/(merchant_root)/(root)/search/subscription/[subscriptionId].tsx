export { SubscriptionDetail as default } from '@/ui/screen/Subscriptions/SubscriptionDetail'
