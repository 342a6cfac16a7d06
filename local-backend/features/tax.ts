/*
 * Answers the app's questions about tax: the account's tax settings, whether automatic tax can be
 * enabled, and the list of tax codes. Nothing here is stored or changed; apart from the default
 * behavior, which follows the business's country, the answers are fixed. defaultTaxBehaviorOf is
 * exported so that code creating a price can use the very default that the settings report.
 */
import { type Feature, get } from '../api/endpoints'
import { pageAfter } from '../api/lists'
import type { Business } from '../seed/business'

/** Of a price that is created without one. */
export const defaultTaxBehaviorOf = ({ country }: Business) => (country === 'US' ? 'exclusive' : 'inclusive')

/**
 * The handlers use taxCodes, a constant declared further down. That works because they run on a
 * request, when the whole module has been loaded; reading it while this object is being built
 * would throw.
 */
export const tax: Feature = {
  rest: [
    get('/ajax/tax_product/settings', (_input, { business }) => ({
      __typename: 'OpenapiTaxProductSettings',
      tillbook_default_automatic_tax_enabled: true,
      default_tax_behavior: defaultTaxBehaviorOf(business),
      default_tax_code: {
        __typename: 'OpenapiTaxProductSettingsTaxCode',
        id: 'txcd_99999999',
        name: 'General goods',
      },
      default_shipping_tax_code: null,
    })),
    get('/ajax/tax_product/settings_status', () => ({
      __typename: 'OpenapiTaxProductSettingsStatus',
      can_enable_automatic_tax: true,
    })),
    get('/v1/tax_codes', (input) => {
      // With no_pagination the whole list goes out and has_more is false, because nothing can
      // follow it. Otherwise pageAfter cuts the page that the input asks for.
      const { page, has_more } = input.no_pagination
        ? { page: taxCodes, has_more: false }
        : pageAfter(taxCodes, input)
      // Entries are renamed on the way out: the short `group` becomes hierarchy_level_0, and each
      // one gains its type name and object.
      return {
        __typename: 'OpenapiGetV1TaxCodes',
        data: page.map(({ id, group, name, description }) => ({
          __typename: 'OpenapiTaxProductResourceTaxCode',
          id,
          object: 'tax_code',
          description,
          hierarchy_level_0: group,
          name,
        })),
        has_more,
      }
    }),
  ],
}

/**
 * Adds the prefix, so '99999999' becomes 'txcd_99999999'. The settings above write that id and its
 * name out in full, so a change to the default code has to be made in both places. This must stay
 * above the list, which calls it while the module loads.
 */
const taxCode = (id: string, group: string, name: string, description: string) => ({
  id: `txcd_${id}`,
  group,
  name,
  description,
})

/**
 * Kept in this order when listed, since nothing here sorts it. Ids are the part after the prefix
 * and have to be unique for a code to be identified by its id.
 */
const taxCodes = [
  taxCode('99999999', 'physical', 'General goods', 'Goods that no other category describes.'),
  taxCode('20030000', 'services', 'General services', 'Services that no other category describes.'),
  taxCode('10000000', 'digital', 'Electronically supplied services', 'Anything delivered online.'),
  taxCode('10103000', 'digital', 'Software subscription', 'Software used through a browser.'),
  taxCode('10302000', 'digital', 'Digital books', 'Books to download and keep.'),
  taxCode('10401100', 'digital', 'Digital audio', 'Music and recordings to download.'),
  taxCode('10402100', 'digital', 'Streamed video', 'Films and lessons to watch online.'),
  taxCode('40060003', 'physical', 'Bakery items', 'Bread, rolls, cakes and pastries to take away.'),
  taxCode('40060001', 'physical', 'Candy', 'Sweets and chocolate.'),
  taxCode('40050001', 'physical', 'Coffee and tea', 'Beans, ground coffee and leaves.'),
  taxCode('40040000', 'physical', 'Food for home consumption', 'Groceries.'),
  taxCode('40030000', 'physical', 'Prepared food', 'Hot food and sandwiches.'),
  taxCode('30011000', 'physical', 'Clothing', 'Everyday clothes, aprons among them.'),
  taxCode('35010000', 'physical', 'Printed books', 'Cookbooks and other books.'),
  taxCode('20060000', 'services', 'Training', 'Lessons and workshops in person.'),
  taxCode('20010000', 'services', 'Consulting', 'Professional advice.'),
  taxCode('20070001', 'services', 'Delivery', 'Charged apart from the goods.'),
  taxCode('20090010', 'services', 'Equipment hire', 'Ovens, tents and tables for a while.'),
  taxCode('50010001', 'events', 'Admission to a live event', 'Tickets for an event in person.'),
  taxCode('50010002', 'events', 'Admission to an online event', 'Tickets for an event online.'),
  taxCode('50020001', 'events', 'Catering at events', 'Food served at a private event.'),
  taxCode('92010001', 'shipping', 'Shipping', 'Carriage by a third party.'),
  taxCode('00000000', 'nontaxable', 'Nontaxable', 'Never taxed.'),
]
