import { message, useIntl } from '@wisp/intl'
import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js'
import { DSCountrySelector, type DSCountrySelectorProps } from '../country/DSCountrySelector'

const searchPlaceholder = message({
  id: 'tillbook_app.dsTelephoneInput.countrySelector.searchPlaceholder',
  defaultMessage: 'Search countries or calling codes',
})

/** Shows the calling code as the description, so the search matches it as well as the country's name. */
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
