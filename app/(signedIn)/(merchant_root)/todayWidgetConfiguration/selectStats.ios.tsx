export { TodayWidgetSelectStats as default } from '@/ui/screen/TodayWidget/TodayWidgetSelectStats'
