export { TodayWidgetConfigurationLayout as default } from '@/ui/screen/TodayWidget/configuration/TodayWidgetConfigurationLayout'
