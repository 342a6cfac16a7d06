export { TodayWidgetSelectAccount as default } from '@/ui/screen/TodayWidget/configuration/TodayWidgetSelectAccount'
