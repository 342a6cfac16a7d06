export { LandingScreen as default } from '@/session/signIn/LandingScreen'
