export { ReauthenticationScreen as default } from '@/security/reauth/ReauthenticationScreen'
