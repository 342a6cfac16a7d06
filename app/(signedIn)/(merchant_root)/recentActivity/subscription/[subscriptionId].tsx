export { SubscriptionDetail as default } from '@/ui/screen/Subscriptions/detail/SubscriptionDetail'
