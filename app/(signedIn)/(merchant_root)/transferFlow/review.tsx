export { ReviewScreen as default } from '@/ui/screen/Transfer/ReviewScreen'
