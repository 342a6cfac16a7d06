import { type Feature, get } from '../api/endpoints'

export const tax: Feature = {
  rest: [
    get('/ajax/tax_product/settings', (_input, { business }) => ({
      __typename: 'OpenapiTaxProductSettings',
      tillbook_default_automatic_tax_enabled: false,
      default_tax_behavior: business.country === 'US' ? 'exclusive' : 'inclusive',
      default_tax_code: {
        __typename: 'OpenapiTaxProductSettingsTaxCode',
        id: 'txcd_99999999',
        name: 'General goods',
      },
      default_shipping_tax_code: null,
    })),
  ],
}
