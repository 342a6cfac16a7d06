export { CouponDetail as default } from '@/ui/screen/Coupons/CouponDetail'
