/*
 * Shows the chosen country as a button that opens a bottom sheet with the list of countries. The
 * choice lives in the parent: a code comes in, a press in the list hands the new code to onChange
 * and dismisses the sheet, and the name is looked up again on the next render. The sheet is opened
 * and closed through its ref, so no visibility state is kept here.
 */
import { useRef } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckIcon, ChevronDownIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { labelAndValueProps } from '@/platform/accessibilityProps'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import { useIntl } from '@wisp/intl'
import { addressMessages } from './addressMessages'
import { useLocalizedCountries } from './useLocalizedCountries'

/**
 * Both the value and the argument of onChange are codes such as US, not names.
 */
type CountryFieldProps = { country: string; onChange: (country: string) => void }

export function CountryField({ country, onChange }: CountryFieldProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const countries = useLocalizedCountries()
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const label = intl.formatMessage(addressMessages.country)
  // The match is exact. A code that is not in the list is shown as it stands, so the field does
  // not go blank.
  const name = countries.find(({ code }) => code === country)?.name ?? country
  // The selection is not part of the list's data, so extraData passes it along to have the rows
  // follow a change. A windowSize of 7 keeps about three screens of rows above and three below the
  // visible one.
  return (
    <View style={styles.field}>
      <LumoText typography="label.medium.emphasized" color="color.text">
        {label}
      </LumoText>
      <LumoPressable
        accessibilityRole="button"
        {...labelAndValueProps(label, name)}
        onPress={() => sheet.current?.present()}
        style={[styles.box, { borderColor: wispColor('color.border', isDark) }]}
      >
        <LumoText typography="body.medium" color="color.text" style={styles.name}>
          {name}
        </LumoText>
        <ChevronDownIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
      </LumoPressable>
      <LumoBottomSheet ref={sheet} title={label}>
        <FlatList
          data={countries}
          extraData={country}
          keyExtractor={({ code }) => code}
          initialNumToRender={16}
          windowSize={7}
          ItemSeparatorComponent={SettingsDivider}
          renderItem={({ item }) => (
            <SettingsItem
              label={item.name}
              isSelected={item.code === country}
              accessoryIcon={item.code === country ? CheckIcon : undefined}
              onPress={() => {
                // Runs for the current country too, so onChange may receive the code that is
                // already set.
                onChange(item.code)
                sheet.current?.dismiss()
              }}
            />
          )}
        />
      </LumoBottomSheet>
    </View>
  )
}

/**
 * The name takes the free width, which moves the chevron to the far end. The box has a minimum
 * height and not a fixed one, so it can grow with larger text.
 */
const styles = StyleSheet.create({
  field: { gap: spacing(1) },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    minHeight: 44,
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(1),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  name: { flex: 1 },
})
