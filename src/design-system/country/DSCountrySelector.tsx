/*
 * Shows a searchable list of countries in a bottom sheet, as radio rows with flags. The parent
 * owns the visibility and the selection; only the search text is kept here. On each render the
 * codes become sorted entries with names, the search narrows them, and the list draws the rest.
 * Closing goes through the parent: `onRequestClose` asks for it, the parent turns `visible` off,
 * and `onDismiss` follows.
 */
import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { LiveText } from '@/platform/liveRegion'
import { useIntl } from '@wisp/intl'
import { DSRadioCell } from '../choice/DSRadioCell'
import { SearchBar2026 } from '../field/SearchBar2026'
import { DSNativeBottomSheet } from '../sheet/DSNativeBottomSheet'
import { DSNativeBottomSheetHeader } from '../sheet/DSNativeBottomSheetHeader'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { createCountryEntries, filterCountryEntries } from './countryEntries'
import { CountryFlag } from './CountryFlag'
import { countryMessages } from './countryMessages'

export type DSCountrySelectorProps = {
  visible: boolean
  /** Two-letter codes, in any order. */
  countries: readonly string[]
  /**
   * May be absent from `countries`: it is then listed first and cannot be chosen.
   */
  selectedCountry?: string
  /** Does not close the sheet: the parent must. */
  onSelect: (country: string) => void
  onRequestClose: () => void
  onDismiss: () => void
  /**
   * Where this gives undefined, the name comes from the region names of the current locale.
   */
  getCountryName?: (country: string) => string | undefined
  getCountryDescription?: (country: string) => string | undefined
  /** Extra terms that match the country in a search. */
  getCountrySearchTerms?: (country: string) => readonly string[] | undefined
  searchPlaceholder?: string
  /**
   * Starts the test IDs of the parts: with the default, Germany's row is "ds-country-selector-DE".
   */
  testIDPrefix?: string
}

export function DSCountrySelector({
  visible,
  countries,
  selectedCountry,
  onSelect,
  onRequestClose,
  onDismiss,
  getCountryName,
  getCountryDescription,
  getCountrySearchTerms,
  searchPlaceholder,
  testIDPrefix = 'ds-country-selector',
}: DSCountrySelectorProps) {
  const intl = useIntl()
  const { background, text } = useSemanticColors()
  const [search, setSearch] = useState('')
  // Worked out during render rather than kept in state, so a new locale, selection or list of
  // countries shows at once.
  const entries = createCountryEntries(countries, selectedCountry, intl.locale, {
    // `??` passes over null and undefined only, so an empty name from the parent would be kept.
    getName: (code) => getCountryName?.(code) ?? intl.formatDisplayName(code, { type: 'region' }),
    getDescription: getCountryDescription,
    getSearchTerms: getCountrySearchTerms,
  })
  // The rows and their dividers both depend on this filtered list: with three countries found,
  // rows 0 and 1 get a divider and row 2, the last, does not.
  const found = filterCountryEntries(entries, search)

  // Taps in the list work while the keyboard is open, so a country found by typing can be chosen
  // with one tap. Dragging the list puts the keyboard away.
  return (
    <DSNativeBottomSheet
      visible={visible}
      onRequestClose={onRequestClose}
      onDismiss={() => {
        // The component can stay mounted while the sheet is hidden, so without this the old search
        // would be there at the next opening. Waiting for the dismissal also keeps the full list
        // from jumping back while the sheet is still in view.
        setSearch('')
        onDismiss()
      }}
      backgroundColor={background.surface}
      expandable
      header={
        <View style={styles.header}>
          <DSNativeBottomSheetHeader
            title={intl.formatMessage(countryMessages.title)}
            onClose={onRequestClose}
          />
          <View style={styles.search}>
            <SearchBar2026
              value={search}
              onChangeText={setSearch}
              onClear={() => setSearch('')}
              placeholder={searchPlaceholder ?? intl.formatMessage(countryMessages.searchPlaceholder)}
              clearAccessibilityLabel={intl.formatMessage(countryMessages.clearSearch)}
              testID={`${testIDPrefix}-search`}
              clearTestID={`${testIDPrefix}-search-clear`}
            />
          </View>
        </View>
      }
      content={({ containerStyle, scrollProps }) => (
        <View style={containerStyle}>
          <FlatList
            {...scrollProps}
            testID={`${testIDPrefix}-list`}
            data={found}
            keyExtractor={({ code }) => code}
            renderItem={({ item: { code, name, description, disabled }, index }) => (
              <DSRadioCell
                label={name}
                description={description}
                selected={code === selectedCountry}
                disabled={disabled}
                showDivider={index < found.length - 1}
                leading={<CountryFlag code={code} width={36} height={30} />}
                testID={`${testIDPrefix}-${code}`}
                onPress={() => onSelect(code)}
              />
            )}
            ListEmptyComponent={
              <LiveText style={[styles.empty, { color: text.secondary }]}>
                {intl.formatMessage(countryMessages.noResults)}
              </LiveText>
            }
            contentContainerStyle={styles.list}
            initialNumToRender={16}
            windowSize={7}
            keyboardShouldPersistTaps="always"
            keyboardDismissMode="on-drag"
          />
        </View>
      )}
    />
  )
}

const { padding } = dsSizes

/**
 * The search field and the list share one horizontal padding, which keeps the field in line with
 * the rows.
 */
const styles = StyleSheet.create({
  header: { gap: padding.spacing3, paddingVertical: padding.spacing3 },
  search: { paddingHorizontal: padding.spacing5 },
  list: { paddingHorizontal: padding.spacing5 },
  empty: { ...TYPOGRAPHY.bodyMedium, textAlign: 'center', paddingVertical: padding.spacing8 },
})
