/** The countries that money can be sent to. */
export const PUBLIC_PREVIEW_COUNTRIES: readonly string[] = (
  'US GB AU CA FR AL AM AT BE BN BW CH CY CZ DE DZ EE ES FI GR GY HR IE IS IT JM JO KW LI LK LT LU LV MA MT NL ' +
  'OM PT SI SK ID PH PL IL HU NO DK RO NZ BG SN CI MX TN BS EC PA SV BJ MN RS KE NA MU BA ET TR SE SG ZA IN TZ ' +
  'AE AG BH GM HK LC MG MY QA RW TH TT VN BT MD MK TW GT MZ PE PK UZ CR MC DO EG JP KH SM'
).split(' ')

/**
 * None of these four codes is in the list above, so a lookup in one list says nothing about the
 * other.
 */
export const PHASE_5_PRIVATE_PREVIEW_COUNTRIES_KYC: readonly string[] = ['AR', 'BR', 'CN', 'CO']

/**
 * Spread into the Australian set below, so a code added here opens for those senders too.
 */
export const EU_MEMBER_STATES: readonly string[] =
  'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IE IT LT LU LV MT NL PL PT RO SE SI SK'.split(' ')

/** For senders in Australia. */
export const AU_SUPPORTED_RECIPIENT_COUNTRIES: ReadonlySet<string> = new Set([
  'AU',
  'US',
  'GB',
  ...EU_MEMBER_STATES,
])
