/*
 * Serves the sign-in and sign-up pages and answers the requests that their forms send. Both pages
 * share one form template and one script, which posts the fields as JSON, passes the login and
 * cookies to the app on success and otherwise shows the error in the page. Both POST routes end in
 * `loginOf`, which opens a session; sign-up first makes a user who administers a new business.
 */
import { randomUUID } from 'node:crypto'
import type { Hono } from 'hono'
import type { Addresses } from '../addresses'
import { addUser, findUser, createSession } from '../auth/sessions'
import { createBusiness } from '../seed/business'
import { bakeryCatalog } from '../seed/catalogs'
import type { User } from '../seed/scenario'
import { page, tellApp } from './page'

/**
 * The arguments go into the markup as they are, which is how `lead` can hold a link. The callers
 * here pass fixed markup only. The script finds the `alert` element by its role, so that has to
 * stay.
 */
const form = (title: string, lead: string, fields: string, action: string) => `
<h1>${title}</h1><p>${lead}</p>
<form>${fields}<div role="alert"></div><button>${action}</button></form>`

const emailAndPassword = `
<label for="email">E-mail</label><input id="email" name="email" type="email" autocomplete="username" required>
<label for="password">Password</label><input id="password" name="password" type="password" autocomplete="current-password" required>`

/**
 * The script depends on the shape of the routes' answers: `login` and `cookies` on success,
 * `error` with a `code` and a `message` otherwise. `path` is put in when the page is built.
 */
const sendForm = (path: string) => `
tellApp('ui_interactive')
document.querySelector('form').onsubmit = async (event) => {
  event.preventDefault()
  const answer = await fetch('${path}', { method: 'POST', body: JSON.stringify(Object.fromEntries(new FormData(event.target))) })
  const result = await answer.json()
  if (answer.ok) return tellApp('did_login', result.login, { cookies: result.cookies })
  document.querySelector('[role=alert]').textContent = result.error.message
  tellApp('web_login_error', { code: result.error.code })
}`

/** The sign-in and sign-up pages. They are always light, like the app's screens around them. */
export function addSignInPages(pages: Hono, addresses: Addresses): void {
  // The text from `tellApp` goes first, because the form's script calls a function of that name as
  // soon as it runs.
  const script = (path: string) => tellApp(addresses.app) + sendForm(path)

  pages.get('/login', (context) =>
    context.html(
      page(
        'Sign in',
        form(
          'Sign in to Tillbook',
          'New here? <a href="/register">Create an account</a>',
          emailAndPassword,
          'Sign in',
        ),
        script('/login'),
        'light',
      ),
    ),
  )
  pages.post('/login', async (context) => {
    const { email = '', password } = await context.req.json<{ email?: string; password?: string }>()
    const user = findUser(email)
    // An unknown e-mail and a wrong password get the same answer.
    if (!user || user.password !== password) {
      return context.json(
        { error: { code: 'invalid_login', message: 'E-mail or password is not right.' } },
        400,
      )
    }
    return context.json(loginOf(user))
  })

  pages.get('/register', (context) => {
    const name =
      '<label for="name">Your name</label><input id="name" name="name" autocomplete="name" required>'
    const lead = 'Have an account? <a href="/login">Sign in</a>'
    return context.html(
      page(
        'Sign up',
        form('Create your account', lead, name + emailAndPassword, 'Create account'),
        script('/register'),
        'light',
      ),
    )
  })
  pages.post('/register', async (context) => {
    const { name, email, password } = await context.req.json<{
      name: string
      email: string
      password: string
    }>()
    // Checked before anything is created, so a refused sign-up leaves neither a business nor a
    // user behind.
    if (findUser(email)) {
      return context.json(
        { error: { code: 'email_taken', message: 'Someone already uses this e-mail.' } },
        400,
      )
    }
    const user = newcomer(name, email, password)
    addUser(user)
    return context.json(loginOf(user))
  })
}

function newcomer(name: string, email: string, password: string): User {
  // The business and its owner share one suffix, the first eight characters of a UUID:
  // `acct_1a2b3c4d` belongs to `usr_1a2b3c4d`. The business starts with no days of history, no
  // payments and no customers.
  const suffix = randomUUID().slice(0, 8)
  const business = createBusiness({
    id: `acct_${suffix}`,
    name: `${name}’s business`,
    activated: false,
    history: {
      currency: 'usd',
      timeZone: 'America/New_York',
      catalog: bakeryCatalog,
      days: 0,
      paymentsADay: 0,
      customers: 0,
    },
  })
  return {
    id: `usr_${suffix}`,
    name,
    email: email.trim().toLowerCase(),
    password,
    emailConfirmed: false,
    twoFactorEnabled: false,
    memberships: [{ business, roles: ['urole_admin'] }],
  }
}

/** What the page posts to the app after a sign-in: the session key and the cookies. */
function loginOf(user: User) {
  // The app gets the session's key, while the session cookie carries its id. `visitorOf` looks
  // sessions up by that id when the web view opens a page.
  const { key, id } = createSession(user)
  return {
    login: {
      sessionAPIKey: key,
      loginMethod: 'password',
      twoFactorMethod: user.twoFactorEnabled ? 'sms' : undefined,
    },
    cookies: [
      { name: '__Host-session', value: id },
      { name: 'machine_identifier', value: randomUUID() },
      { name: 'private_machine_identifier', value: randomUUID() },
    ],
  }
}
