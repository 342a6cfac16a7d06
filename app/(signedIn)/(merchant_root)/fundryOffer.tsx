export { FundryOfferScreen as default } from '@/ui/screen/Home/offer/FundryOfferScreen'
