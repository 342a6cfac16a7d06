/*
 * Lets the user pick the recipient's country from a searchable sheet, which a card opens. The
 * available countries are filtered by the typed text and become the sheet's rows, and a pick goes
 * straight to `onCountryChange`. The chosen country belongs to the caller; only the search text is
 * kept here, and dismissing the sheet clears it.
 */
import { useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { filterCountryEntries } from '@/design-system/country/countryEntries'
import { CountryFlag } from '@/design-system/country/CountryFlag'
import { spacing } from '@/design-system/theme/spacing'
import type { CreateRecipientResult } from '@/money-management'
import type { LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { SearchBox } from '@/ui/kit/SearchBox'
import { SelectBottomSheet } from '@/ui/kit/SelectBottomSheet'
import { SelectCard } from '@/ui/kit/SelectCard'
import { useIntl } from '@wisp/intl'
import { createRecipientMessages as messages } from './createRecipientMessages'

type Props = Pick<CreateRecipientResult, 'availableCountries' | 'country' | 'onCountryChange'> & {
  disabled: boolean
}

export function CountryField({ availableCountries, country, onCountryChange, disabled }: Props) {
  const { formatMessage } = useIntl()
  // Read through the hook, so that the sheet's limit follows a rotation: a window 800 high gives a
  // sheet of at most 400.
  const { height } = useWindowDimensions()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const [search, setSearch] = useState('')
  const label = formatMessage(messages.country)
  const entries = availableCountries.map(({ value, label: name }) => ({
    code: value,
    name,
    searchTerms: [],
    disabled: false,
  }))
  // The row's id is the country code, so `selectedId` can be compared with `country`, and
  // `onSelect` hands back a code.
  const items = filterCountryEntries(entries, search).map(({ code, name }) => ({
    id: code,
    title: name,
    icon: <Flag code={code} />,
  }))
  // The card's title is looked up in the unfiltered countries, so typing in the sheet does not
  // blank it. With a single country or none there is nothing to choose, and the card gets no press
  // handler.
  return (
    <>
      <SelectCard
        label={label}
        title={availableCountries.find(({ value }) => value === country)?.label}
        icon={<Flag code={country} />}
        disabled={disabled}
        onPress={availableCountries.length > 1 ? () => sheet.current?.present() : undefined}
      />
      <SelectBottomSheet
        ref={sheet}
        virtualized
        title={label}
        // The keyboard lifts the sheet: a taller one would leave the screen at the top, with its search field.
        maxHeight={height / 2}
        headerContent={
          <View style={styles.search}>
            <SearchBox
              placeholder={formatMessage(messages.countrySearch)}
              value={search}
              onChangeText={setSearch}
            />
          </View>
        }
        groups={[{ key: 'countries', items }]}
        selectedId={country}
        emptyStateText={formatMessage(messages.noCountries)}
        onSelect={onCountryChange}
        onDismiss={() => setSearch('')}
      />
    </>
  )
}

const Flag = ({ code }: { code: string }) => <CountryFlag code={code} width={20} height={20} />

const styles = StyleSheet.create({
  search: { paddingHorizontal: spacing(2), paddingBottom: spacing(2) },
})
