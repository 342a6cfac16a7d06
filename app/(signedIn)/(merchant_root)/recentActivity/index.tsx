export { RecentActivityIndex as default } from '@/ui/screen/Home/activity/RecentActivityIndex'
