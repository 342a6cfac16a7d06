export { SignUpLayout as default } from '@/session/signIn/SignUpLayout'
