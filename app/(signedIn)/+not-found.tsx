export { SignedInNotFound as default } from '@/shell/SignedInNotFound'
