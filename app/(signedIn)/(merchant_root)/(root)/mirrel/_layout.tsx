export { MirrelLayout as default } from '@/shell/tabs/MirrelLayout'
