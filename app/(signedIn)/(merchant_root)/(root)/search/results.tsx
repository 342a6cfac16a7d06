export { SearchResults as default } from '@/ui/screen/Search/screens/SearchResults'
