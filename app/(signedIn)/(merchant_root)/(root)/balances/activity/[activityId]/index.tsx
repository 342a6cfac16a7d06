export { ActivityDetailPage as default } from '@/ui/screen/Activity/ActivityDetailPage'
