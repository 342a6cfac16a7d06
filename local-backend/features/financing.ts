import type { Feature } from '../api/endpoints'
import { escape, page, tellApp } from '../pages/page'
import { visitorOf } from '../pages/signedInPages'

const terms = `
<p><a href="https://zorvak.com/fundry/terms" id="terms">Read the terms</a></p>
<button>Accept the offer</button>`

/** External links are passed to the app instead of being opened in the web view. */
const script = (appOrigin: string) => `${tellApp(appOrigin)}
document.getElementById('terms').onclick = (event) => {
  event.preventDefault()
  tellApp('manuallyHandleNavigation', event.target.href)
}
document.querySelector('button').onclick = ({ target }) => {
  target.disabled = true
  target.textContent = 'Accepted'
}`

/** The web page of a financing offer. It opens signed in, with the cookies that the app hands over. */
export const financing: Feature = {
  pages: (pages, { app }) => {
    // The link of a push about an offer.
    pages.get('/b/:account', (context) =>
      context.req.query('destination') === '/fundry' ? context.redirect('/fundry/offer') : context.notFound(),
    )
    pages.get('/fundry/offer', (context) => {
      const user = visitorOf(context)
      const lead = user
        ? `<h1>Your offer, ${escape(user.name)}</h1><p>Up to $50,000 for one flat fee of $4,500, paid back from your sales.</p>`
        : '<h1>Sign in</h1><p>This page does not know who you are.</p>'
      return context.html(page('Fundry offer', user ? lead + terms : lead, user ? script(app) : tellApp(app)))
    })
  },
}
