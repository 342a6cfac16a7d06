import { get, plain, type Feature } from '../api/answers'

export const session: Feature = {
  rest: [
    plain('GET', '/ajax/tillbook/account', (_input, { business }) => ({
      token: business.id,
      nickname: business.name,
      activated: true,
      created: 1_700_000_000,
      timezone: business.timeZone,
      default_currency: business.currency,
      address: { country: business.country },
      user: {
        token: business.owner.id,
        name: business.owner.name,
        email: business.owner.email,
        email_confirmed: true,
        permissions: 'administrator',
        two_factor_enabled: true,
        roles: ['urole_administrator'],
      },
    })),
    get('/ajax/current_user_retrieve', 'ajaxCurrentUserRetrieve', (_input, { business }) => ({
      __typename: 'OpenapiCurrentUser',
      id: business.owner.id,
      email: business.owner.email,
      permissions: [],
    })),
  ],
}
