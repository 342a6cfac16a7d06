export { Search as default } from '@/ui/screen/Search/Search'
