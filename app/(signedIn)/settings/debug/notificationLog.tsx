export { NotificationLogScreen as default } from '@/ui/screen/Debug/NotificationLogScreen'
