export { NotificationsLayout as default } from '@/shell/tabs/NotificationsLayout'
