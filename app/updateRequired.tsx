export { UpdateRequiredScreen as default } from '@/transport/http/UpdateRequiredScreen'
