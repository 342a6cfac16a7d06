import type { Feature } from '../api/endpoints'
import { escape, page, tellApp } from '../pages/page'

/** A prefix and a random part. The account's other pages, such as "settings/two_factor_setup", do not match. */
const objectId = /^[a-z]+_[A-Za-z0-9]+$/

/** Where "Open in web Tillbook" leads. The web app is not part of this backend, so the page only names the object. */
export const objectPages: Feature = {
  pages: (pages, addresses) => {
    for (const mode of ['', '/test']) {
      pages.get(`/:account{acct_\\w+}${mode}/:kind/:id`, async (context, next) => {
        const { account = '', kind, id = '' } = context.req.param() as Record<string, string | undefined>
        if (kind !== 'id' && !objectId.test(id)) return next()
        const body = `<main><h1>${escape(id)}</h1>
          <p>In the web Tillbook, this is the object's page in ${escape(account)}${mode && ', in test mode'}.</p></main>`
        return context.html(page('Tillbook', body, tellApp(addresses.app)))
      })
    }
  },
}
