export { NotificationSettings as default } from '@/ui/screen/Notifications/NotificationSettings'
