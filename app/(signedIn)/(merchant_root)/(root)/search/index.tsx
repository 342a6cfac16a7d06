export { Search as default } from '@/ui/screen/Search/screens/Search'
