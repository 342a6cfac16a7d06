export { SignedOutLayout as default } from '@/session/signIn/SignedOutLayout'
