import { type BankAccountConfig, FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE } from './bankAccountConfigs'

/** How bank details of this kind are shown. A wallet has none. */
export const getFinancialAddressConfig = (credentialType: string): BankAccountConfig | undefined =>
  Object.hasOwn(FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE, credentialType)
    ? FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE[
        credentialType as keyof typeof FINANCIAL_ADDRESS_CONFIGS_BY_CREDENTIAL_TYPE
      ]
    : undefined
