export { FundryOfferScreen as default } from '@/ui/screen/Home/FundryOfferScreen'
