import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function Authentication({ type }: { type: 'signIn' | 'signUp' }) {
  return <ScreenPlaceholder title={type === 'signIn' ? 'Sign in' : 'Sign up'} />
}
