/*
 * Serves a fixed list of news items for the app, wrapped in the typed objects that the response is
 * made of.
 */
import { type Feature, get } from '../api/endpoints'

/**
 * Sent in this order. The bodies hold Markdown, such as bold, italics and a link, and `\n` is a
 * real line break in the text.
 */
const items = [
  {
    item_id: 'home_2026_reports',
    title: 'Your reports, in your order',
    body: 'Choose which figures stand on home and **drag them** to where you look first.',
  },
  {
    item_id: 'home_2026_activity',
    title: 'Everything that happened',
    body: 'Payments, disputes and payouts of the day in one list. Press one to see all about it.',
  },
  {
    item_id: 'home_2026_dark',
    title: 'Easy on the eyes',
    body: 'Tillbook follows your phone into the dark. _Prefer it light?_ Say so in settings.\nMore in our [release notes](https://zorvak.com/tillbook/changes).',
  },
]

/**
 * The type name is added to a copy of each item, so `items` itself stays unchanged.
 */
export const whatsNew: Feature = {
  rest: [
    get('/v1/tillbook_mobile/ui/whats_new', () => ({
      __typename: 'OpenapiTillbookMobileWhatsNew',
      content: {
        __typename: 'OpenapiTillbookMobileWhatsNewContent',
        title: 'New in Tillbook',
        whats_new_items: items.map((item) => ({
          __typename: 'OpenapiTillbookMobileWhatsNewItem',
          ...item,
        })),
      },
    })),
  ],
}
