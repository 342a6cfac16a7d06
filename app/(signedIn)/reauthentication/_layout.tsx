export { ReauthenticationLayout as default } from '@/security/reauth/ReauthenticationLayout'
