export { RecentActivityScreen as default } from '@/ui/screen/Home/activity/RecentActivityScreen'
