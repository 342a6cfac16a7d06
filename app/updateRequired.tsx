export { UpdateRequiredScreen as default } from '@/ui/flow/UpdateRequiredScreen'
