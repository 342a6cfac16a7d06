/*
 * Labels a bucket: the currency USD with a count of 2 reads "USD stablecoins".
 */
import { message } from '@wisp/intl'

export const currencyBucketingMessages = {
  bucketLabel: message({
    id: 'money_management_common.balances.currencyBucketing.bucketLabel',
    defaultMessage: '{fiatCurrency} {count, plural, one {stablecoin} other {stablecoins}}',
  }),
}
