export { ChartsSettings as default } from '@/ui/screen/Home/ChartsSettings'
