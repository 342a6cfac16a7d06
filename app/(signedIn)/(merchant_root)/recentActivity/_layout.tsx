export { RecentActivityLayout as default } from '@/ui/screen/Home/RecentActivityLayout'
