import type { OpenAuthSession } from './authSession.types'

const closedCheck = 300

/**
 * A web page cannot redirect to an app's URL scheme, so the popup posts that URL to its opener instead. Only messages
 * from the popup's own window and origin are accepted.
 */
export const openAuthSession: OpenAuthSession = async (url, returnUrl) => {
  const opened = window.open(url, 'auth-session', 'popup,width=420,height=640')
  if (!opened) return { type: 'blocked' }
  const { origin } = new URL(url)

  return new Promise((resolve) => {
    const finish = (result: Awaited<ReturnType<OpenAuthSession>>) => {
      clearInterval(timer)
      window.removeEventListener('message', receive)
      opened.close()
      resolve(result)
    }
    const receive = ({ source, origin: sender, data }: MessageEvent<unknown>) => {
      if (source !== opened || sender !== origin) return
      if (typeof data === 'string' && data.startsWith(returnUrl)) finish({ type: 'success', url: data })
    }
    const timer = setInterval(() => {
      if (opened.closed) finish({ type: 'cancel' })
    }, closedCheck)
    window.addEventListener('message', receive)
  })
}
