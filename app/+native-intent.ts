import { redirectSystemPath as redirect } from '@/navigation/deepLinks/redirectSystemPath'

/**
 * Every link of the system has a scheme. Another app on the phone can start ours with a bare path, which would open any
 * screen with the content of its choice.
 */
export function redirectSystemPath(link: { path: string; initial: boolean }): string | null {
  if (/^[a-z][a-z\d+.-]*:/i.test(link.path)) return redirect(link)
  return link.initial ? '/' : null
}
