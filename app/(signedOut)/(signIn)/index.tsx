/*
 * Shows the authentication screen shared with sign-up, set to sign in.
 */
import { Authentication } from '@/session/signIn/Authentication'

export default function SignInRoute() {
  return <Authentication type="signIn" />
}
