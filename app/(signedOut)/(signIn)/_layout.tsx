export { SignInLayout as default } from '@/session/signIn/SignInLayout'
