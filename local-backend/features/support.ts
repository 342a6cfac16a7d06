/*
 * Serves a small support site with a chat for signed-in visitors, a login step in front of it and
 * two articles. Each page is built as HTML plus a script, and the scripts pass events and links to
 * the app through tellApp instead of acting alone. Per-user page faults can make the chat stay
 * silent or send the visitor away a number of times, and that number is counted down from one
 * request to the next.
 */
import type { Hono } from 'hono'
import type { Addresses } from '../addresses'
import type { Feature } from '../api/endpoints'
import { escape, listenToApp, page, tellApp } from '../pages/page'
import { pageFaultsOf, setPageFaults, visitorOf } from '../pages/signedInPages'

const chatPath = '/universal-help'

/**
 * The name is escaped because it goes straight into HTML. The script finds its elements by the log
 * role, the form tag and the id 'question', so these must stay in step with runChat.
 */
const chat = (name: string) => `
<h1>Hello ${escape(name)}</h1>
<div role="log"></div>
<form><label for="question">Your question</label><input id="question" required><button>Send</button></form>`

/** Every question gets the same answer, with one link on our site and one off it. */
const runChat = ({ app, stranger }: Addresses, isSilent: boolean) => `
const log = document.querySelector('[role=log]')
const say = () => log.appendChild(document.createElement('p'))
const begin = () => {
  log.replaceChildren()
  say().textContent = 'How can we help?'
  if (!${isSilent}) tellApp('universalHelpMessage.v1', { payload: { type: 'conversation-loaded' } })
}
document.querySelector('form').onsubmit = (event) => {
  event.preventDefault()
  say().textContent = 'You: ' + document.getElementById('question').value
  say().innerHTML = 'Read <a href="/support/payouts">when payouts arrive</a>, or <a href="${stranger}/forum">ask in a forum</a>.'
  event.target.reset()
}
log.onclick = (event) => {
  if (!event.target.href) return
  event.preventDefault()
  tellApp('manuallyHandleNavigation', event.target.href)
}
${listenToApp(app)}
listenToApp('__ASSISTANT_MOBILE_BRIDGE', ({ type }) => type === 'restart-conversation' && begin())
begin()`

/** Only after the load event, so that the app has seen this page. */
const leaveFor = (path: string) => `\nonload = () => setTimeout(() => location.replace('${path}'), 100)`

/**
 * Keys are the paths served, and the texts are inserted as HTML. The link from one article to the
 * other is followed in place, while the mailto link has a different origin and is handed to the
 * app.
 */
const articles = {
  '/support/payouts': [
    'When payouts arrive',
    'Standard payouts reach your bank within two working days. Still waiting? <a href="/support/contact">Contact us</a>.',
  ],
  '/support/contact': [
    'Contact support',
    'Write to <a href="mailto:help@tillbook.test">help@tillbook.test</a>.',
  ],
} as const

/** The app opens what does not belong on our site. */
const handOverLinks = `
document.body.onclick = (event) => {
  if (!event.target.href || event.target.origin === location.origin) return
  event.preventDefault()
  tellApp('manuallyHandleNavigation', event.target.href)
}`

function addSupportPages(pages: Hono, addresses: Addresses): void {
  // What tellApp returns goes ahead of the page's own script, since the chat and article scripts
  // call tellApp by name.
  const show = (title: string, body: string, script = '') =>
    page(title, body, tellApp(addresses.app) + script)

  // Always continues to the chat, whatever `redirect` names.
  pages.get(`${chatPath}/login`, (context) =>
    visitorOf(context)
      ? context.html(show('Support', '<p>Signing you in…</p>', leaveFor(chatPath)))
      : context.html(show('Support', '<h1>You are not signed in</h1>'), 401),
  )
  pages.get(chatPath, (context) => {
    const user = visitorOf(context)
    // The login page asks visitorOf as well, so a visitor who is not signed in ends at its 401
    // instead of going round in redirects.
    if (!user) return context.redirect(`${chatPath}/login`)
    const { isSilent = false, chatLeaves = 0 } = pageFaultsOf(user)
    if (chatLeaves === 0)
      return context.html(show('Support chat', chat(user.name), runChat(addresses, isSilent)))
    // With chatLeaves at 2, two visits leave for the payouts article and the third shows the chat.
    // isSilent is written back too, so that it still holds then.
    setPageFaults(user, { isSilent, chatLeaves: chatLeaves - 1 })
    return context.html(show('Support chat', '<p>One moment…</p>', leaveFor('/support/payouts')))
  })

  for (const [path, [title, text]] of Object.entries(articles)) {
    pages.get(path, (context) => context.html(show(title, `<h1>${title}</h1><p>${text}</p>`, handOverLinks)))
  }
  // The bare address exists only with a non-empty `contact` in the query; otherwise it is not
  // found.
  pages.get('/', (context) =>
    context.req.query('contact') ? context.redirect('/support/contact') : context.notFound(),
  )
}

/** The support site. */
export const support: Feature = { pages: addSupportPages }
