export { ActivityDetailPageWrapper as default } from '@/ui/screen/Activity/ActivityDetailPage'
