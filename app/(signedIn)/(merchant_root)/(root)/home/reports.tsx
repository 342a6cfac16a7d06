export { HomeReportsScreen as default } from '@/ui/screen/Home/HomeReportsScreen'
