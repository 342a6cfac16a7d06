import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSDatePicker } from '@/design-system/field/DSDatePicker'
import { DSFieldHeader } from '@/design-system/field/DSFieldHeader'
import { DSInlineMessage } from '@/design-system/field/DSInlineMessage'
import { DSInputField } from '@/design-system/field/DSInputField'
import { DSSelectField } from '@/design-system/field/DSSelectField'
import { SearchBar2026 } from '@/design-system/field/SearchBar2026'
import { CheckCircleIcon, CheckIcon } from '@/design-system/icons/icons'
import { DSMenu } from '@/design-system/menu/DSMenu'
import { useSemanticColors } from '@/design-system/theme/useSemanticColors'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'

const currencies = [
  { id: 'usd', code: 'USD', name: 'US Dollar' },
  { id: 'eur', code: 'EUR', name: 'Euro' },
  { id: 'jpy', code: 'JPY', name: 'Japanese Yen' },
  { id: 'gbp', code: 'GBP', name: 'British Pound' },
] as const

export function DesignSandboxInputsScreen() {
  const { text } = useSemanticColors()
  const [name, setName] = useState('Company card')
  const [query, setQuery] = useState('')
  return (
    <DesignSandboxPage>
      <DesignSandboxGroup names={['DSDatePicker']}>
        <DSDatePicker label="Payment date" description="Tap to pick a date" placeholder="Select date" />
        <DSDatePicker label="Disabled" description="Not editable" value="Jan 1, 2026" disabled />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSFieldHeader', 'DSMenu', 'DSSelectField']}>
        <DSFieldHeader label="Currency" description="Tap to choose" />
        <CurrencyMenu />
        <DSSelectField label="Disabled" value="USD" disabled />
        <View style={styles.row}>
          <DSSelectField size="small" value="USD" />
          <DSSelectField
            size="small"
            value="USD"
            leadingIcon={<CheckCircleIcon width={20} fill={text.primary} />}
          />
          <DSSelectField size="small" value="Disabled" disabled />
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSInputField', 'DSInlineMessage']}>
        <DSInputField label="Card nickname" value={name} onChangeText={setName} />
        <DSInlineMessage type="count" count={name.length} max={64} testID="ds-inline-message-count" />
        <DSInputField label="E-mail" value="not-an-email" status="error" message="This is an error message" />
        <DSInlineMessage
          type="success"
          message="This is a success message"
          testID="ds-inline-message-success"
        />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['SearchBar2026']}>
        <SearchBar2026
          value={query}
          placeholder="Search"
          clearAccessibilityLabel="Clear search"
          onChangeText={setQuery}
          onClear={() => setQuery('')}
        />
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

function CurrencyMenu() {
  const { text } = useSemanticColors()
  const [selectedId, setSelectedId] = useState<string>('usd')
  const selected = currencies.find(({ id }) => id === selectedId) ?? currencies[0]
  return (
    <DSMenu
      disableWhenSingleOption
      accessibilityLabel="Currency"
      items={currencies.map(({ id, name }) => ({
        id,
        title: name,
        icon: id === selected.id ? CheckIcon : undefined,
        sfSymbol: id === selected.id ? 'checkmark' : undefined,
        onPress: () => setSelectedId(id),
      }))}
    >
      {(isOpen, hasOptions) => (
        <DSSelectField
          value={selected.code}
          secondaryValue={selected.name}
          active={isOpen}
          leadingIcon={<CheckCircleIcon width={24} fill={text.primary} />}
          trailingIcon={hasOptions ? undefined : null}
        />
      )}
    </DSMenu>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: dsSizes.padding.spacing3 },
})
