/*
 * Decides which notice, if any, a business sees about its account, and serves it as a banner with
 * a button. `noticeFor` picks the notice from the business's gates and country, and the endpoint
 * wraps it in the response types and adds a link that carries the notice's key. That link leads to
 * the page registered at the end, a placeholder that shows the same text for every notice.
 */
import { type Feature, get } from '../api/endpoints'
import { page, tellApp } from '../pages/page'
import type { Business } from '../seed/business'

/**
 * These fields are copied into the banner as they are, and `key` also becomes the `notice`
 * parameter of the button's link, so it must be fit for a URL without escaping.
 */
type Notice = {
  key: string
  type: 'default' | 'caution' | 'critical'
  dismissible: boolean
  title: string
  description: string
}

/** The gate `local_payouts_on_hold` exists only here, to show the critical banner on demand. */
function noticeFor({ country, gates, name }: Business): Notice | null {
  // The gate is tested before the country, so it brings up the critical notice for a business
  // anywhere, the US included, and hides the ownership notice while it is on.
  if (gates.get('local_payouts_on_hold')) {
    return {
      key: 'payouts_on_hold',
      type: 'critical',
      dismissible: false,
      title: 'Your payouts are on hold',
      description: `We need more information about ${name} before we can pay out again.`,
    }
  }
  // Without the gate a US business gets no notice; every other country gets the one below.
  if (country === 'US') return null
  return {
    key: 'confirm_owners',
    type: 'caution',
    dismissible: true,
    title: 'Confirm who owns your business',
    description: 'European rules ask for this every two years. It takes about five minutes.',
  }
}

export const accountStatus: Feature = {
  rest: [
    get('/v1/risk/ui/account_status_banner', (_input, caller) => {
      // Null means there is nothing to show. The response is still a success, with `banner` set to
      // null, because `notice && …` passes the null through.
      const notice = noticeFor(caller.business)
      return {
        __typename: 'OpenapiRiskCommunicationAccountStatusAccountStatusBannerResponse',
        banner: notice && {
          __typename: 'OpenapiRiskCommunicationAccountStatusAccountStatusBanner',
          ...notice,
          button: {
            __typename: 'OpenapiRiskCommunicationAccountStatusAccountStatusBannerButton',
            text: 'Continue',
            url: `${caller.addresses.pages}/account-status?notice=${notice.key}`,
          },
        },
      }
    }),
  ],
  pages: (pages, { app }) => {
    pages.get('/account-status', (context) =>
      context.html(
        page(
          'Account status',
          '<h1>Tell us about your business</h1><p>The real page asks for documents here.</p>',
          tellApp(app),
        ),
      ),
    )
  },
}
