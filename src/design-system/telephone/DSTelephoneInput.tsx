/*
 * Renders a telephone field with a country button, a text input and a country picker. The parent
 * owns the number in its international form, while the input shows only the formatted national
 * part. Each key passes through editTelephoneText, which yields a new number, country and cursor;
 * these go into a ref for the next key, into state for display and to the parent through the
 * callbacks. When a number comes back as a prop, the field tells its own echo from one set by the
 * parent, and only the latter changes the country.
 */
import { getLocales } from 'expo-localization'
import { useLayoutEffect, useRef, useState } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, TextInput, View, type ViewStyle } from 'react-native'
import { getFieldHint } from '@/platform/accessibilityProps'
import { readTextCursor } from '@/platform/textCursor'
import { toLatinDigits } from '@/utils/digits'
import { useIntl } from '@wisp/intl'
import { CountryFlag } from '../country/CountryFlag'
import { countryMessages } from '../country/countryMessages'
import { DSFieldHeader } from '../field/DSFieldHeader'
import { ChevronDownIcon } from '../icons/icons'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { focusRing } from '../tokens2026/focusRing'
import { tabularFigures } from '../tokens2026/tabularFigures'
import { DSTelephoneCountrySelector } from './DSTelephoneCountrySelector'
import { editTelephoneText, type TelephoneEntry } from './editTelephoneText'
import { type CountryCode, parseTelephoneValue, WISP_TELEPHONE_COUNTRIES } from './telephoneFormatting'

export type DSTelephoneInputProps = {
  label: string
  /** Empty, or "+", the calling code and the digits so far. */
  value: string
  /**
   * Receives the number in the form of `value`, not the text shown: "+493012" while the input
   * reads "30 12".
   */
  onChangeText: (value: string) => void
  /** Called when the user picks a country, or types a number that belongs to another one. */
  onCountryChange?: (country: CountryCode) => void
  countries?: readonly CountryCode[]
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function DSTelephoneInput({
  label,
  value,
  onChangeText,
  onCountryChange,
  countries = WISP_TELEPHONE_COUNTRIES,
  style,
  testID = 'ds-telephone-input',
}: DSTelephoneInputProps) {
  const { background, stroke, text } = useSemanticColors()
  // Computed on the first render only; later changes of `value` are handled below.
  const [country, setCountry] = useState(() => firstCountry(value, countries))
  const [isChoosing, setChoosing] = useState(false)
  const [isFocused, setFocused] = useState(false)
  /** Set only right after an edit: keeping it controlled would undo the user's cursor moves. */
  const [selection, setSelection] = useState<{ start: number; end: number }>()
  // The cursor that came with the latest change, held until the next selection report.
  const typedCursor = useRef<number>(undefined)
  // `value` is the prop last handled and `emitted` the number last passed to the parent. Comparing
  // them shows who caused a change.
  const [seen, setSeen] = useState({ value, emitted: value })

  const current = parseTelephoneValue(value, country)
  // Setting state while rendering makes React render again at once, and the updated `seen.value`
  // stops the loop. After typing, the prop equals `emitted`, so the country stays as the user left
  // it. If the parent sets "+442079460958" on an empty field, `emitted` is still "" and the
  // country becomes GB.
  if (seen.value !== value) {
    setSeen({ ...seen, value })
    // A number set by the parent also sets the country.
    if (seen.emitted !== value && current.country) setCountry(current.country)
  }

  // Records the number before the parent can pass it back; otherwise the echo would look like a
  // number set by the parent.
  const emit = (next: string) => {
    setSeen({ value, emitted: next })
    onChangeText(next)
  }
  // For changes made by the user. A number set by the parent calls setCountry directly, so
  // onCountryChange stays silent.
  const changeCountry = (next: CountryCode) => {
    setCountry(next)
    onCountryChange?.(next)
  }

  // A phone reports several keys before the first of them is rendered. So edits are applied to what was entered, not to
  // what is shown.
  const entry = useRef<TelephoneEntry>({ value, country, texts: [] })
  // Runs after every commit to bring the entry back in line with the props, even if the parent
  // refused or altered the number. `texts` collects the text as typed and then what was rendered
  // since: "03012" followed by "30 12". A text equal to the last is not added again.
  useLayoutEffect(() => {
    const { texts } = entry.current
    const text = current.formattedNumber
    entry.current = { value, country, texts: texts.at(-1) === text ? texts : [...texts, text] }
  })

  const handleChangeText = (text: string) => {
    const typed = toLatinDigits(text)
    // Without a reported cursor, the edit is taken to have happened at the end of the text.
    const edit = editTelephoneText(typed, typedCursor.current ?? typed.length, entry.current, countries)
    // An undefined value or country means that the edit left it unchanged, so the previous one
    // stands.
    entry.current = {
      value: edit.value ?? entry.current.value,
      country: edit.country ?? entry.current.country,
      texts: [typed],
    }
    // A new object each time: the input moves its cursor only when the object changes.
    setSelection({ start: edit.cursorIndex, end: edit.cursorIndex })
    // The country goes first, so the parent already knows it when the number arrives.
    if (edit.country) changeCountry(edit.country)
    if (edit.value !== undefined) emit(edit.value)
  }

  const handleSelectionChange = (cursor: number) => {
    // After each key a phone also reports the cursor, in the text as it was typed. That is no move of the user's.
    if (cursor !== typedCursor.current) setSelection(undefined)
    // Good for one report only. If typing leaves the cursor at 5, the report of 5 keeps the
    // selection; the next one without a key in between counts as the user's and releases it.
    typedCursor.current = undefined
  }

  const handleSelect = (code: string) => {
    // Narrows the picker's string to an offered country. An unknown code is ignored and leaves the
    // picker open.
    const next = countries.find((candidate) => candidate === code)
    if (!next) return
    changeCountry(next)
    const { nationalNumber } = current
    // Keeps the national digits and swaps the calling code: "+447700" becomes "+17700" for US.
    // Parsing an empty value serves only to look up the new code. With no digits, nothing is
    // emitted.
    if (nationalNumber) emit(`+${parseTelephoneValue('', next).countryCallingCode}${nationalNumber}`)
    setChoosing(false)
  }

  const { formattedNumber } = current
  // The selection can outlast the text it was made for, say when the parent sets a shorter number.
  // A cursor at 5 in a text of 2 characters is then moved to 2.
  const end = formattedNumber.length
  return (
    <View testID={testID} style={[styles.container, style]}>
      <DSFieldHeader label={label} />
      <View
        style={[
          styles.field,
          { backgroundColor: background.surface, borderColor: stroke.default.primary },
          isFocused && focusRing(stroke.default.focus),
        ]}
      >
        <CountryButton
          country={country}
          callingCode={current.countryCallingCode}
          onPress={() => setChoosing(true)}
          testID={`${testID}-country`}
        />
        <TextInput
          accessibilityLabel={label}
          accessibilityHint={getFieldHint(label, formattedNumber)}
          testID={`${testID}-input`}
          value={formattedNumber}
          selection={selection && selection.end > end ? { start: end, end } : selection}
          onSelectionChange={({ nativeEvent }) => handleSelectionChange(nativeEvent.selection.start)}
          onChange={(event) => {
            // TextInput calls onChange before onChangeText, so handleChangeText finds the cursor
            // of the same key here.
            typedCursor.current = readTextCursor(event)
          }}
          onChangeText={handleChangeText}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          keyboardType="phone-pad"
          autoComplete="tel"
          selectionColor={text.active}
          style={[styles.input, { color: text.primary }]}
        />
      </View>
      <DSTelephoneCountrySelector
        visible={isChoosing}
        countries={countries}
        selectedCountry={country}
        onSelect={handleSelect}
        onRequestClose={() => setChoosing(false)}
        onDismiss={() => undefined}
      />
    </View>
  )
}

/** The number's country, or else the device's region if it is offered. */
function firstCountry(value: string, countries: readonly CountryCode[]): CountryCode {
  const region = getLocales()[0]?.regionCode
  const offered = (code: string | null | undefined) => countries.find((country) => country === code)
  // Falls back from the device's region to US, then to the first country offered: a French device
  // with only DE and GB gets DE. The last 'US' covers an empty list.
  const home = offered(region) ?? offered('US') ?? countries[0] ?? 'US'
  // The number's own country is not checked against `countries`, so it can be one that the picker
  // does not offer.
  return parseTelephoneValue(value, home).country ?? home
}

type CountryButtonProps = { country: CountryCode; callingCode: string; onPress: () => void; testID: string }

function CountryButton({ country, callingCode, onPress, testID }: CountryButtonProps) {
  const intl = useIntl()
  const { icons, stroke, text } = useSemanticColors()
  // The name follows the app's language; the bare code stands in when there is no name for it.
  const name = intl.formatDisplayName(country, { type: 'region' }) ?? country
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${name}, +${callingCode}`}
      accessibilityHint={intl.formatMessage(countryMessages.title)}
      testID={testID}
      onPress={onPress}
      style={({ pressed }) => [
        styles.country,
        { borderRightColor: stroke.default.primary },
        pressed && styles.pressed,
      ]}
    >
      <CountryFlag code={country} width={24} height={16} />
      <Text
        style={[TYPOGRAPHY.bodyMedium, tabularFigures, { color: text.primary }]}
      >{`+${callingCode}`}</Text>
      <ChevronDownIcon width={16} fill={icons.secondary} />
    </Pressable>
  )
}

const { padding, borderRadius } = dsSizes
/**
 * The line height is split off because the input must not have it, while the field's minimum
 * height is computed from it.
 */
const { lineHeight, ...inputType } = TYPOGRAPHY.bodyMedium

/**
 * The field's minHeight adds up one line of text, the padding above and below it, and 2 for the
 * top and bottom borders of 1 each. Changing the input's vertical padding or the border width
 * means changing that sum too.
 */
const styles = StyleSheet.create({
  container: { width: '100%', gap: padding.spacing2 },
  field: {
    flexDirection: 'row',
    alignItems: 'stretch',
    minHeight: lineHeight + 2 * padding.spacing4 + 2,
    borderWidth: 1,
    borderRadius: borderRadius.medium,
  },
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: padding.spacing3,
    paddingLeft: padding.spacing5,
    paddingRight: padding.spacing4,
    borderRightWidth: StyleSheet.hairlineWidth,
  },
  pressed: { opacity: 0.7 },
  input: {
    // No line height: it would push the text of a single-line input off centre.
    ...inputType,
    ...tabularFigures,
    flex: 1,
    minWidth: 0,
    paddingHorizontal: padding.spacing4,
    paddingVertical: padding.spacing4,
    includeFontPadding: false,
  },
})
