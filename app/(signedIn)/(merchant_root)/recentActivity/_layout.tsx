export { RecentActivityLayout as default } from '@/shell/tabs/RecentActivityLayout'
