export const ADMIN_ROLE = 'urole_admin'
export const SUPER_ADMIN_ROLE = 'urole_super_admin'
export const DEVELOPER_ROLE = 'urole_developer'
export const ANALYST_ROLE = 'urole_operator'
export const TOPUP_SPECIALIST_ROLE = 'grole_topup_specialist'

export const universalAdminRoles = [ADMIN_ROLE, SUPER_ADMIN_ROLE]
export const supportedRolesForTransferringMoney = [...universalAdminRoles, DEVELOPER_ROLE, ANALYST_ROLE]
export const supportedRolesForConvertingCurrencies = [...universalAdminRoles, DEVELOPER_ROLE]
const rolesForAddingMoney = [...universalAdminRoles, TOPUP_SPECIALIST_ROLE]

type Person = { roles?: readonly string[] | undefined; isLoginAs?: boolean | undefined }

const allowed =
  (allowedRoles: readonly string[]) =>
  ({ roles = [], isLoginAs = false }: Person): boolean =>
    isLoginAs || roles.some((role) => allowedRoles.includes(role))

export const canUserAddMoney = allowed(rolesForAddingMoney)
export const canUserViewFinancialAddresses = allowed(rolesForAddingMoney)
export const canUserTransferMoney = allowed(supportedRolesForTransferringMoney)
export const canUserSendPayout = allowed(supportedRolesForTransferringMoney)
export const canUserCreateCard = allowed(supportedRolesForTransferringMoney)
export const canUserCreateCardholder = allowed(supportedRolesForTransferringMoney)
export const canUserUpdateSpendControl = allowed(supportedRolesForTransferringMoney)
export const canUserCurrencyConversion = allowed(supportedRolesForConvertingCurrencies)
export const canUserEditSettings = allowed(supportedRolesForConvertingCurrencies)
export const canUserEditBankAccounts = allowed(universalAdminRoles)
export const canUserRequestFinancialAddresses = allowed(universalAdminRoles)
export const canUserOnboardToFA = allowed(universalAdminRoles)
export const canUserOnboardToCards = allowed(universalAdminRoles)
