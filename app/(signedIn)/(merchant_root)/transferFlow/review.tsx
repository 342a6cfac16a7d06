export { ReviewScreen as default } from '@/ui/screen/Transfer/review/ReviewScreen'
