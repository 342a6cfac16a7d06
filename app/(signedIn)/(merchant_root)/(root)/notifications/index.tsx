export { Notifications as default } from '@/ui/screen/Notifications/Notifications'
