export { ChartFullListScreen as default } from '@/ui/screen/Home/drillDown/ChartFullListScreen'
