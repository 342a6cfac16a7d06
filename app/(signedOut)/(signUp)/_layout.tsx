export { SignUpLayout as default } from '@/session/signIn/SignInLayout'
