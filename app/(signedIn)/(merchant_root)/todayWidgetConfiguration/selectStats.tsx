export { TodayWidgetSelectStats as default } from '@/ui/screen/TodayWidget/configuration/TodayWidgetSelectStats'
