/*
 * Shows the authentication screen shared with sign-in, set to sign up.
 */
import { Authentication } from '@/session/signIn/Authentication'

export default function SignUpRoute() {
  return <Authentication type="signUp" />
}
