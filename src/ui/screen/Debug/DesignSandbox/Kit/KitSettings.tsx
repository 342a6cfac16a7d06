/*
 * Shows settings rows and form inputs that respond to use. The switch, text inputs, segmented
 * control and counters are controlled: their values live in this component's state and their
 * change handlers write straight back to it. Nothing is stored, so leaving the page and mounting
 * it again restores the initial values.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { CheckIcon, ChevronRightIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { Counter } from '@/ui/kit/Counter'
import { Details } from '@/ui/kit/Details'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { SearchBox } from '@/ui/kit/SearchBox'
import { SegmentedControl } from '@/ui/kit/SegmentedControl'
import SettingsDescription from '@/ui/kit/settings/SettingsDescription'
import SettingsDivider from '@/ui/kit/settings/SettingsDivider'
import SettingsItem from '@/ui/kit/settings/SettingsItem'
import SettingsMerchantItem from '@/ui/kit/settings/SettingsMerchantItem'
import SettingsSection from '@/ui/kit/settings/SettingsSection'
import SettingsSwitchItem from '@/ui/kit/settings/SettingsSwitchItem'

const ignore = () => undefined
/**
 * These keys must agree with the union in the price state below; a new option has to be added in
 * both places.
 */
const prices = [
  { key: 'once', label: 'One time' },
  { key: 'recurring', label: 'Recurring' },
] as const

export function KitSettings() {
  const [isOn, setOn] = useState(true)
  // Starts with text so that the search box appears filled in from the first render.
  const [search, setSearch] = useState('coffee')
  const [name, setName] = useState('')
  // Shared by the three counters, so pressing one changes the number in all three sizes: going
  // from 1 to 2 in the small one shows 2 in the others too.
  const [count, setCount] = useState(1)
  const [price, setPrice] = useState<'once' | 'recurring'>('once')
  // Some items leave out optional props to show their other forms. The "Payouts" switch is
  // disabled and has neither a value nor a handler, and the second merchant has a token but no
  // nickname. Dividers are placed by hand between the rows, so a new row needs its own.
  return (
    <LumoScrollView>
      <SettingsSection title="Settings">
        <SettingsItem label="Appearance" endText="Dark" accessoryIcon={ChevronRightIcon} onPress={ignore} />
        <SettingsDivider />
        <SettingsItem label="Version" endText="1.0.0" badge={{ label: 'New', type: 'info' }} />
        <SettingsDivider />
        <SettingsSwitchItem label="Payments" value={isOn} onValueChange={setOn} />
        <SettingsDivider />
        <SettingsSwitchItem label="Payouts" disabled />
        <SettingsDescription>Notifications arrive on this phone only.</SettingsDescription>
      </SettingsSection>
      <SettingsSection title="Accounts">
        <SettingsMerchantItem
          account={{ token: '1', nickname: 'Northwind Trading' }}
          accessoryIcon={CheckIcon}
        />
        <SettingsMerchantItem account={{ token: '2' }} showBorder onPress={ignore} />
      </SettingsSection>
      <View style={styles.forms}>
        <SearchBox placeholder="Search products" value={search} onChangeText={setSearch} />
        <LumoTextInput
          color="color.text"
          accessibilityLabel="Name"
          placeholder="Premium plan, sunglasses, and so on."
          value={name}
          onChangeText={setName}
        />
        <SegmentedControl options={prices} selectedKey={price} onSelect={setPrice} />
        <View style={styles.line}>
          <Counter size="small" count={count} setCount={setCount} />
          <Counter size="medium" count={count} setCount={setCount} />
          <Counter size="large" count={count} setCount={setCount} />
        </View>
        <Details label="Additional options">
          <LumoText typography="body.medium" color="color.text">
            Say more about this product.
          </LumoText>
        </Details>
      </View>
    </LumoScrollView>
  )
}

/**
 * The sections above have no such wrapper; forms supplies the padding for the inputs, and line
 * lets the counters wrap when the three sizes do not fit side by side.
 */
const styles = StyleSheet.create({
  forms: { padding: spacing(2), marginTop: spacing(2), gap: spacing(2) },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing(2) },
})
