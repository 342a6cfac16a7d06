export { RecentActivityLayout as default } from '@/ui/screen/Home/activity/RecentActivityLayout'
