/*
 * Turns the currency codes in the session into a searchable list of radio rows. The rows are built
 * and filtered again on each render, and the search text is the only state. A tap just calls
 * `onSelect`: the check mark moves once the caller passes a new `selectedCurrency`.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { currencyRow, filterCurrencyRows } from '@/intl/currencyRows'
import { useSession } from '@/session/records/useSession'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { SearchBox } from '@/ui/kit/SearchBox'
import { message, useIntl } from '@wisp/intl'

export type ChooseCurrencyProps = {
  /** In lower case, as the account lists it. */
  selectedCurrency?: string
  /**
   * Receives the code as the account lists it and the name as the row shows it, such as 'usd' and
   * 'USD – US dollars'.
   */
  onSelect: (code: string, fullName: string) => void
}

const searchPlaceholder = message({
  id: 'tillbook_app.chooseCurrency.searchPlaceholder',
  defaultMessage: 'Search',
})

/** The body of a screen for choosing one of the currencies in which the account can charge. */
export function ChooseCurrency({ selectedCurrency, onSelect }: ChooseCurrencyProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { bottom } = useSafeAreaInsets()
  const { sessionInfo } = useSession()
  const [search, setSearch] = useState('')
  // Without a session or a list there are no rows, but the search box is still shown.
  const codes = sessionInfo?.account.supported_presentment_currencies ?? []
  // Names are built in the app's language before filtering, so the search works on what the user
  // reads. The filter also decides the order: searching for 'dollar' puts AUD before USD even if
  // the account lists USD first.
  const rows = filterCurrencyRows(
    codes.map((code) => currencyRow(intl.locale, code)),
    search,
  )
  // The sticky index counts direct children, so the search box must stay the first one. With
  // 'handled', a tap on a row works while the keyboard is open instead of only closing it. Codes
  // serve as keys and must not repeat, and the selected code is compared exactly, so one in upper
  // case would mark no row.
  return (
    <ScrollView
      stickyHeaderIndices={[0]}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{ paddingBottom: bottom + spacing(2) }}
    >
      <Surface style={styles.search}>
        <SearchBox
          value={search}
          placeholder={intl.formatMessage(searchPlaceholder)}
          onChangeText={setSearch}
        />
      </Surface>
      {rows.map(({ code, fullName }) => (
        <LumoPressable
          key={code}
          accessibilityRole="radio"
          accessibilityLabel={fullName}
          aria-checked={code === selectedCurrency}
          ios_pressedColor="color.background.action.secondary.pressed"
          onPress={() => onSelect(code, fullName)}
        >
          <View style={styles.row}>
            <LumoText color="color.text" typography="body.medium.emphasized" style={styles.name}>
              {fullName}
            </LumoText>
            <View style={code !== selectedCurrency && styles.hidden}>
              <CheckIcon width={16} fill={wispColor('color.icon.action.primary', isDark)} />
            </View>
          </View>
          <HorizontalDivider />
        </LumoPressable>
      ))}
    </ScrollView>
  )
}

/**
 * A row has a minimum height, not a fixed one, so that a long name or large text can wrap and make
 * it taller.
 */
const styles = StyleSheet.create({
  search: { padding: spacing(2) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1),
    minHeight: 44,
    paddingVertical: spacing(1),
    paddingHorizontal: spacing(2),
  },
  name: { flex: 1 },
  // Invisible but still laid out, so that all names have the same width available.
  hidden: { opacity: 0 },
})
