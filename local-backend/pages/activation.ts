/*
 * Serves the pages that take a new business from an unconfirmed e-mail to an activated account: an
 * inbox with a confirmation link, the two-step setup and the business details form. Each page is
 * built on the server as HTML plus a script string, and the script reports progress to the app
 * through `tellApp`. The two forms post back to the path they were loaded from, where handlers
 * change the user or the business in place. Errors thrown there go through `catchApiErrors`, and
 * the page scripts show `error.message` in their alert element.
 */
import type { Hono } from 'hono'
import type { Addresses } from '../addresses'
import { callerOf } from '../api/caller'
import { ApiError, catchApiErrors } from '../api/errors'
import { getCode, makeCode, setSecondFactor, spendCode } from '../auth/challenges'
import { confirmEmail, createConfirmationLink } from '../auth/emailConfirmations'
import { findUser } from '../auth/sessions'
import { escape, listenToApp, page, tellApp } from './page'
import { addRecipientForm, runRecipientForm } from './recipientForm'
import { pageFaultsOf, visitorOf } from './signedInPages'

/** The pages on a new business's way to its first payment. */
export function addActivationPages(pages: Hono, addresses: Addresses): void {
  addInbox(pages, addresses)
  addTwoFactorSetup(pages, addresses)
  addBusinessDetails(pages, addresses)
}

/**
 * The form has no action or method, so the browser reloads the same page with `?to=`, which the
 * inbox handler reads.
 */
const askForAddress = `
<h1>Inbox</h1><p>The e-mails that this backend would have sent.</p>
<form><label for="to">E-mail</label><input id="to" name="to" type="email" required><button>Open</button></form>`

/** Stands in for the user's e-mail app. */
function addInbox(pages: Hono, addresses: Addresses): void {
  // The inbox and confirmation pages add no script beyond this one, which in an iframe tells the
  // parent the page's URL on load.
  const script = tellApp(addresses.app)
  pages.get('/inbox', (context) => {
    const user = findUser(context.req.query('to') ?? '')
    if (!user) return context.html(page('Inbox', askForAddress, script))
    const heading = `<h1>Inbox</h1><p>${escape(user.email)}</p>`
    if (user.emailConfirmed) return context.html(page('Inbox', `${heading}<p>No new e-mails.</p>`, script))
    // Every view of an unconfirmed user's inbox asks for a link. The mail offers it twice:
    // directly, and encoded as the app's `link` query parameter so that its own `?` and `&`
    // survive.
    const link = createConfirmationLink(user, addresses)
    const mail = `<h2>Confirm your e-mail address</h2><p>Hello ${escape(user.name)}, welcome to Zorvak.</p>
      <p><a href="${link}">Confirm on the web</a></p>
      <p><a href="${addresses.app}/?link=${encodeURIComponent(link)}">Confirm in the app</a></p>`
    return context.html(page('Inbox', heading + mail, script))
  })
  // `confirmEmail` does the work and its result picks the page: success answers 200, a link it
  // does not accept answers 400.
  pages.get('/confirm_email', (context) =>
    confirmEmail(context.req.query('t'))
      ? context.html(
          page('E-mail', '<h1>Your e-mail is confirmed</h1><p>You can return to the app.</p>', script),
        )
      : context.html(
          page('E-mail', '<h1>This link is no longer valid</h1><p>Ask for a new e-mail.</p>', script),
          400,
        ),
  )
}

/**
 * The code is printed on the page because no real authenticator has to take part. The address is
 * encoded since it becomes part of the otpauth URL.
 */
const twoFactorForm = (email: string, code: string) => `
<h1>Add an authenticator app</h1>
<p><a id="authenticator" href="otpauth://totp/Zorvak:${encodeURIComponent(email)}?secret=JBFHX9CSUMMI2IFV&amp;issuer=Zorvak">Open your authenticator app</a>,
  then enter the code that it shows. This backend expects <output>${code}</output>.</p>
<form>
  <label for="code">Code</label><input id="code" inputmode="numeric" autocomplete="one-time-code">
  <div role="alert"></div><button>Verify</button>
</form>`

const notNow = '<p style="text-align: center; margin-top: 16px"><a href="#" id="leave">Not now</a></p>'

/**
 * Must run after the `tellApp` script and on a page that holds the form. It posts the code to the
 * page's own path; on failure it shows the message and stays, on success it reports the new factor
 * before asking the app to dismiss the page, since nothing more can be sent once the page is gone.
 */
const runTwoFactorForm = `
document.getElementById('authenticator').onclick = (event) => {
  event.preventDefault()
  tellApp('manuallyHandleNavigation', event.target.href)
}
document.querySelector('form').onsubmit = async (event) => {
  event.preventDefault()
  const body = JSON.stringify({ code: document.getElementById('code').value })
  const answer = await fetch(location.pathname, { method: 'POST', body })
  if (!answer.ok) return (document.querySelector('[role=alert]').textContent = (await answer.json()).error.message)
  tellApp('twoFactorAdded.v1')
  tellApp('requestPageDismiss.v1')
}`

/**
 * Needs `notNow` in the page body, otherwise the element lookup gives null and the script stops
 * there. `name` is the message that the app gets when the user leaves.
 */
const onLeave = (name: string) => `
document.getElementById('leave').onclick = (event) => {
  event.preventDefault()
  tellApp('${name}')
}`

function addTwoFactorSetup(pages: Hono, { app }: Addresses): void {
  const path = '/:account/settings/two_factor_setup'
  pages.get(path, (context) => {
    const user = visitorOf(context)
    // A user whose page faults say `isSilent` gets a page that does not report `pageLoaded.v1`. A
    // visitor who is not signed in still gets the report.
    const ready = user && pageFaultsOf(user).isSilent ? '' : "\ntellApp('pageLoaded.v1')"
    // `tellApp` is a const in the page script, so its definition has to come before `ready`, which
    // calls it at once.
    const script = tellApp(app) + onLeave('requestPageDismiss.v1') + ready
    // `more` is left out for the signed-out page: `runTwoFactorForm` looks up the link and the
    // form, which that page does not have.
    const show = (body: string, more = '') =>
      page('Two-step authentication', body + notNow, script + more, 'light')
    if (!user) return context.html(show('<h1>You are not signed in</h1>'), 401)
    // The code has to be made before `getCode` reads it for the page.
    makeCode(user)
    return context.html(show(twoFactorForm(user.email, getCode(user) ?? ''), runTwoFactorForm))
  })
  pages.post(path, (context) =>
    catchApiErrors(context, async () => {
      const user = visitorOf(context)
      if (!user) throw new ApiError(401, { message: 'You are not signed in.' })
      const { code = '' } = await context.req.json<{ code?: string }>()
      // Spaces around a pasted code are dropped. A body without `code` is checked as an empty text
      // instead of failing on `trim`.
      if (!spendCode(user, code.trim())) throw new ApiError(400, { message: 'This is not the code.' })
      // Reached only once the code has been accepted, so a wrong one leaves the user's settings as
      // they were.
      user.twoFactorEnabled = true
      setSecondFactor(user, 'totp')
      return context.json({ ok: true })
    }),
  )
}

/**
 * The keys serve as input ids, as field names in the posted body and as the list of required
 * details. Adding one here adds both the field and the requirement.
 */
const detailLabels = { name: 'Business name', product: 'What you sell', address: 'Address' }

/**
 * Submit starts disabled because a request needs the key that arrives with the app's first
 * `embedded_setup` message; the script enables it then.
 */
const detailsForm = `
<h1>Your business</h1><p>We need these details before you can take payments.</p>
<form>
  ${Object.entries(detailLabels)
    .map(([name, label]) => `<label for="${name}">${label}</label><input id="${name}" name="${name}">`)
    .join('')}
  <div role="alert"></div><button disabled>Submit</button>
</form>`

/** The page's colours, by the names that the app gives them. */
const colorVariables = {
  ground: 'colorBackground',
  ink: 'colorText',
  quiet: 'colorSecondaryText',
  line: 'colorBorder',
  accent: 'colorPrimary',
  onAccent: 'buttonPrimaryColorText',
  link: 'actionPrimaryColorText',
  bad: 'colorDanger',
}

/** The page has no cookies: the app sends it the session's key. */
const runDetailsForm = (app: string) => `
const complain = (text) => (document.querySelector('[role=alert]').textContent = text)
const send = (path, body) => {
  const { apiKey, merchantId, livemode } = setup.overrides
  const headers = { authorization: 'Bearer ' + apiKey, 'zorvak-account': merchantId, 'zorvak-livemode': livemode }
  return fetch(path, { method: body ? 'POST' : 'GET', headers, body: body && JSON.stringify(body) })
}
let setup
let path = location.pathname
${runRecipientForm}
${listenToApp(app)}
listenToApp('embedded_setup', (payload) => {
  const isFirst = !setup
  setup = payload
  const colors = setup.appearance?.variables ?? {}
  for (const [name, variable] of Object.entries(${JSON.stringify(colorVariables)}))
    document.documentElement.style.setProperty('--' + name, colors[variable] ?? '')
  if (!isFirst) return answerChallenge(setup.componentProps.setAuthChallenge)
  tellApp('embedded_loader_start')
  const recipient = setup.componentProps.setKycRecipientAccountId
  if (recipient) return showRecipientForm(recipient)
  document.querySelector('button').disabled = false
  tellApp('onStepChange', { step: 'business_details' })
})
const submit = async (more) => {
  complain('')
  const answer = await send(path, { ...Object.fromEntries(new FormData(document.querySelector('form'))), ...more })
  if (answer.ok) return tellApp('onExit')
  const { error } = await answer.json()
  if (error.code === 'auth_challenge_required') askForChallenge(error.extra_fields)
  else complain(error.message)
}
document.querySelector('form').onsubmit = (event) => {
  event.preventDefault()
  submit()
}
tellApp('embedded_ready')`

function addBusinessDetails(pages: Hono, addresses: Addresses): void {
  const path = '/embedded/account-onboarding'
  addRecipientForm(pages, addresses, path)
  // The first `embedded_setup` message sets the colours and then either enables this form or, if
  // it names a recipient, hands over to the recipient form. Later ones update the colours and pass
  // on the answer to a challenge. `embedded_ready` is sent last, when the listener is already in
  // place.
  const script = tellApp(addresses.app) + onLeave('onExit') + runDetailsForm(addresses.app)
  pages.get(path, (context) => context.html(page('Your business', detailsForm + notNow, script, 'light')))
  pages.post(path, (context) =>
    catchApiErrors(context, async () => {
      const { business } = callerOf(context.req.raw.headers, addresses)
      const details = await context.req.json<Record<string, string | undefined>>()
      // A detail of spaces counts as missing. With name "Acme", product " " and no address, the
      // answer is 400 with "Still missing: What you sell, Address."
      const missing = Object.entries(detailLabels).filter(([name]) => !details[name]?.trim())
      if (missing.length > 0) {
        throw new ApiError(400, {
          message: `Still missing: ${missing.map(([, label]) => label).join(', ')}.`,
        })
      }
      // Of the three details just the name is kept; the other two are only checked for presence.
      // The fallback satisfies the type, as an absent name was refused above.
      business.name = details['name']?.trim() ?? business.name
      business.activated = true
      return context.json({ ok: true })
    }),
  )
}
