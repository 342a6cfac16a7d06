export { ChartFullListScreen as default } from '@/ui/screen/Home/ChartFullListScreen'
