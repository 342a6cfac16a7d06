export { NotificationsLayout as default } from '@/ui/screen/Notifications/NotificationsLayout'
