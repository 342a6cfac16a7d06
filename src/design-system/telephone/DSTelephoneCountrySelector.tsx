import { message, useIntl } from '@wisp/intl'
import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js'
import { DSCountrySelector, type DSCountrySelectorProps } from '../country/DSCountrySelector'

const searchPlaceholder = message({
  id: 'tillbook_app.dsTelephoneInput.countrySelector.searchPlaceholder',
  defaultMessage: 'Search countries or calling codes',
})

/** A person may know the code and not how the country is spelt: the search finds both. */
const describe = (country: string) =>
  isSupportedCountry(country) ? `+${getCountryCallingCode(country)}` : undefined

export function DSTelephoneCountrySelector(props: DSCountrySelectorProps) {
  const intl = useIntl()
  return (
    <DSCountrySelector
      {...props}
      getCountryDescription={describe}
      searchPlaceholder={intl.formatMessage(searchPlaceholder)}
      testIDPrefix="ds-telephone-country"
    />
  )
}
