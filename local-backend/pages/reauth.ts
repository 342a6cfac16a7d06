/*
 * Serves two pages on which a user proves again who they are. The security key page hands a token
 * back to the app by itself, without the server. The step-up page waits for the app's
 * `acf_context` message, posts the chosen factor here and passes the returned secret on to the app
 * as `acf_complete`.
 */
import type { Hono } from 'hono'
import type { Addresses } from '../addresses'
import { makeChallengeSecret } from '../auth/challenges'
import { listenToApp, page, tellApp } from './page'
import { visitorOf } from './signedInPages'

const keyPage = `
<h1>Use your security key</h1><p>Touch the key or confirm with your passkey.</p>
<button>Touch the key</button>`

/** On a phone, redirects to the app's URL scheme; in a browser, posts that URL to the opener. */
const answerKey = (appOrigin: string) => `
document.querySelector('button').onclick = () => {
  const token = new URLSearchParams(location.hash.slice(1)).get('token')
  const target = 'zorvak://#' + btoa(JSON.stringify({ token }))
  if (window.opener) window.opener.postMessage(target, ${JSON.stringify(appOrigin)})
  else location.href = target
}`

/**
 * Confirm stays disabled until the app has said what the challenge is for.
 */
const challengePage = `
<h1>Confirm that it is you</h1><p id="lead">One moment…</p>
<div role="alert"></div>
<button id="confirm" disabled>Confirm</button>
<p style="text-align: center; margin-top: 16px"><a href="#" id="cancel">Not now</a></p>`

/**
 * An unsupported context is reported back and leaves the button disabled. A tap and a followed
 * e-mail link both end in `finish`. `acf_ready` goes out last, after the listeners are registered.
 */
const runChallenge = (appOrigin: string) => `
const confirm = document.getElementById('confirm')
const finish = async (factor) => {
  const answer = await fetch('/acf_challenge', { method: 'POST', body: JSON.stringify({ factor }) })
  const result = await answer.json()
  if (answer.ok) return tellApp('acf_complete', result)
  document.querySelector('[role=alert]').textContent = result.error.message
}
${listenToApp(appOrigin)}
listenToApp('acf_context', (context) => {
  if (context.unsupported) return tellApp('acf_invalid_spec', { reason: 'unsupported' })
  document.getElementById('lead').textContent = 'This needs a moment of yours: ' + (context.action || 'your request').replaceAll('_', ' ')
  confirm.disabled = false
})
listenToApp('acf_email_link', () => {
  tellApp('acf_email_link_delivery_invoked')
  finish('email_link')
})
confirm.onclick = () => finish('tap')
document.getElementById('cancel').onclick = (event) => {
  event.preventDefault()
  tellApp('acf_cancelled')
}
tellApp('acf_ready')`

/** The security key page and the step-up page. */
export function addReauthPages(pages: Hono, { app }: Addresses): void {
  // The token travels in the URL's fragment, which browsers do not send to a server, so the page's
  // script has to read it.
  pages.get('/webauthn_challenge', (context) => context.html(page('Security key', keyPage, answerKey(app))))
  pages.get('/acf_challenge', (context) =>
    context.html(page('Confirm', challengePage, tellApp(app) + runChallenge(app))),
  )
  pages.post('/acf_challenge', (context) => {
    if (!visitorOf(context)) {
      return context.json({ error: { message: 'This page does not know who you are.' } }, 401)
    }
    // This shape reaches the app unchanged as the `acf_complete` message.
    return context.json({ digest: { secret: makeChallengeSecret() } })
  })
}
