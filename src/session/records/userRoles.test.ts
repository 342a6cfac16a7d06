import * as rules from './userRoles'

const { canUserAddMoney, canUserCurrencyConversion, canUserEditBankAccounts, canUserEditSettings } = rules
const { canUserSendPayout, canUserTransferMoney } = rules

test.each([
  [
    'urole_operator',
    [canUserTransferMoney, canUserSendPayout],
    [canUserCurrencyConversion, canUserEditSettings],
  ],
  [
    'urole_developer',
    [canUserEditSettings, canUserCurrencyConversion],
    [canUserEditBankAccounts, canUserAddMoney],
  ],
  ['grole_topup_specialist', [canUserAddMoney], [canUserTransferMoney]],
  ['urole_cardholder', [], [canUserAddMoney, canUserTransferMoney, canUserEditBankAccounts]],
])('%s has its own permissions and no others', (role, may, mayNot) => {
  expect(may.map((can) => can({ roles: [role] }))).toEqual(may.map(() => true))
  expect(mayNot.map((can) => can({ roles: [role] }))).toEqual(mayNot.map(() => false))
})

test('support staff may do everything, a person without roles nothing', () => {
  expect([canUserEditBankAccounts({ roles: [], isLoginAs: true }), canUserAddMoney({})]).toEqual([
    true,
    false,
  ])
})
