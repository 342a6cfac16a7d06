const list = (countries: string): readonly string[] => countries.split(' ')

/** The countries that money can be sent to. */
export const PUBLIC_PREVIEW_COUNTRIES = list(
  'US GB AU CA FR AL AM AT BE BN BW CH CY CZ DE DZ EE ES FI GR GY HR IE IS IT JM JO KW LI LK LT LU LV MA MT NL ' +
    'OM PT SI SK ID PH PL IL HU NO DK RO NZ BG SN CI MX TN BS EC PA SV BJ MN RS KE NA MU BA ET TR SE SG ZA IN TZ ' +
    'AE AG BH GM HK LC MG MY QA RW TH TT VN BT MD MK TW GT MZ PE PK UZ CR MC DO EG JP KH SM',
)

export const PHASE_5_PRIVATE_PREVIEW_COUNTRIES_KYC = list('AR BR CN CO')

export const EU_MEMBER_STATES = list(
  'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IE IT LT LU LV MT NL PL PT RO SE SI SK',
)

/** For senders in Australia. */
export const AU_SUPPORTED_RECIPIENT_COUNTRIES: ReadonlySet<string> = new Set([
  'AU',
  'US',
  'GB',
  ...EU_MEMBER_STATES,
])

/** Where money can be sent from. */
export const PUBLIC_PREVIEW_COUNTRY_LIST = list('US GB')
export const EU_PRIVATE_PREVIEW_COUNTRY_LIST = list(
  'AT BE BG HR CY EE FI FR DE GR IE IT LV LT LU MT NL PT SK SI ES',
)
export const EU_PRIVATE_PREVIEW_RECIPIENT_COUNTRY_LIST: readonly string[] = [
  ...EU_PRIVATE_PREVIEW_COUNTRY_LIST,
]
export const SENDER_SUPPORTED_COUNTRIES = list(
  'US GB AT BE HR CY EE FI FR DE GR IE IT LV LT LU MT NL PT SK SI ES',
)

/** Merchants here can only transfer to their own bank accounts in the same country. */
export const V2_OBT_DOMESTIC_DESTINATION_REQUIRED_COUNTRIES = list('US GB')

export const CRYPTO_SENDER_SUPPORTED_COUNTRIES = list('AR LK')
export const CRYPTO_RECIPIENT_SUPPORTED_COUNTRIES = list(
  'AD AO AG AR AM AU AT AZ BS BH BB BE BZ BJ BT BA BW BR BN BG BO CV KH CM CA KY CL CO KM CR CI HR CY CZ DK DJ DM ' +
    'DO TL EC EG SV GQ EE SZ FJ FI FR GA GE GM DE GH GI GG GR GT GN GW GY HT HN HK HU IS ID IE IL IM IN IT JE JM ' +
    'JP JO KZ KE KI KW KG LA LV LS LR LI LT LU MG MW MY MV MT MR MU MX FM MD MC MN ME MA MZ NA NR NL NZ NG NO OM ' +
    'PK PW PA PG PY PE PH PL PT QA RO RW KN LC VC WS SM ST SA SN RS SC SL SG SK SI SB ZA KR ES LK SR SE CH TW TJ ' +
    'TZ TH TG TO TT TR TM TV UG AE GB US UY UZ VU VA VN ZM',
)

export const isSenderCountryInPublicPreview = (country: string): boolean =>
  PUBLIC_PREVIEW_COUNTRY_LIST.includes(country)

export const isSenderCountryInEUPrivatePreview = (country: string): boolean =>
  EU_PRIVATE_PREVIEW_COUNTRY_LIST.includes(country)

export const isRecipientCountryInEUPrivatePreview = (country: string): boolean =>
  EU_PRIVATE_PREVIEW_RECIPIENT_COUNTRY_LIST.includes(country)

/** Where a recipient in this country may hold the bank account that is paid. */
export function getGlobalPayoutsBankAccountCountries(country?: string, extraCountry?: string): string[] {
  const own =
    country && isRecipientCountryInEUPrivatePreview(country) ? EU_PRIVATE_PREVIEW_COUNTRY_LIST : [country]
  return [...new Set([...own, extraCountry])].filter((code) => code !== undefined)
}

/** The recipients who can be paid while sending abroad is switched off. */
export const SUPPORTED_COUNTRIES: readonly string[] = ['US']
