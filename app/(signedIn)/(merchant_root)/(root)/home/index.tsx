export { HomeScreen as default } from '@/ui/screen/Home/HomeScreen'
