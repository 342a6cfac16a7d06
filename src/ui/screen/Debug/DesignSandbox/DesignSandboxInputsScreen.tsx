/*
 * Renders sample input fields in named groups, some bound to state and others fixed to show error,
 * disabled or message looks. The screen holds the text, the amounts and the key of the active date
 * field, while each date choice keeps its own picked date and the currency menu its own selection.
 * Date choices report through onActivate when picking starts and ends, and the screen passes the
 * active key back down to highlight at most one of them. The search bar takes its value, loading
 * flag and handlers from useSimulatedSearch.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSDatePicker } from '@/design-system/field/DSDatePicker'
import { DSFieldHeader } from '@/design-system/field/DSFieldHeader'
import { DSInputField } from '@/design-system/field/DSInputField'
import { DSSelectField } from '@/design-system/field/DSSelectField'
import { SearchBar2026 } from '@/design-system/field/SearchBar2026'
import { CheckCircleIcon, CheckIcon } from '@/design-system/icons/icons'
import { DSMenu } from '@/design-system/menu/DSMenu'
import { DSTelephoneInput } from '@/design-system/telephone/DSTelephoneInput'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useAnchoredDatePicker } from '@/ui/filters/date/useAnchoredDatePicker'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { useIntl } from '@wisp/intl'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'
import { InputFieldExample } from './InputFieldExample'
import { useSimulatedSearch } from './useSimulatedSearch'

/**
 * The first entry is the fallback selection in CurrencyMenu, so the list must not be empty. Ids
 * must be unique, since find stops at the first match.
 */
const currencies = [
  { id: 'usd', code: 'USD', name: 'US Dollar' },
  { id: 'eur', code: 'EUR', name: 'Euro' },
  { id: 'jpy', code: 'JPY', name: 'Japanese Yen' },
  { id: 'gbp', code: 'GBP', name: 'British Pound' },
] as const

type DateField = 'payment' | 'due'

export function DesignSandboxInputsScreen() {
  const { text } = useSemanticColors()
  // One key instead of a flag per field: activating 'due' replaces 'payment', so two fields can't
  // be highlighted together. Undefined means that none is active.
  const [activeField, setActiveField] = useState<DateField>()
  const [telephone, setTelephone] = useState('')
  // Each currency has its own amount, so typing in the USD field leaves the JPY one alone.
  const [dollars, setDollars] = useState(0)
  const [yen, setYen] = useState(1000)
  // Bound to the editable nickname field only; the later sample with the same label has a fixed
  // value and does not follow it.
  const [name, setName] = useState('Company card')
  const search = useSimulatedSearch()
  // The page's handler only clears the highlight. It does not touch the picked dates or end a
  // pickDate call that is still pending.
  return (
    <DesignSandboxPage onPress={() => setActiveField(undefined)}>
      <DesignSandboxGroup names={['DSDatePicker']}>
        <DateChoice label="Payment date" field="payment" active={activeField} onActivate={setActiveField} />
        <DateChoice label="Due date" field="due" active={activeField} onActivate={setActiveField} />
        <DSDatePicker label="Disabled" description="Not editable" value="Jan 1, 2026" disabled />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSFieldHeader', 'DSMenu', 'DSSelectField']}>
        <View style={styles.menu}>
          <DSFieldHeader label="Currency" description="Tap to choose" />
          <CurrencyMenu />
        </View>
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
      <DesignSandboxGroup names={['DSTelephoneInput']}>
        <DSTelephoneInput label="Telephone number" value={telephone} onChangeText={setTelephone} />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['AmountInputPOS']}>
        <AmountInputPOS variant="2026" currency="USD" amount={dollars} onAmountChange={setDollars} />
        <AmountInputPOS variant="2026" currency="JPY" amount={yen} onAmountChange={setYen} />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSInputField']}>
        <DSInputField label="Card nickname" value={name} onChangeText={setName} />
        <DSInputField
          label="Spending limit"
          description="For each month"
          value="0"
          status="error"
          message="Enter an amount above zero"
        />
        <DSInputField label="Disabled" value="Not editable" disabled />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSInlineMessage']}>
        <InputFieldExample
          label="Card nickname"
          value="Company card"
          message={{ type: 'count', count: 12, max: 64, testID: 'ds-inline-message-count' }}
        />
        <InputFieldExample
          label="Email"
          value="amara@northwind.example"
          message={{
            type: 'success',
            message: 'This is a success message',
            testID: 'ds-inline-message-success',
          }}
        />
        <InputFieldExample
          label="Email"
          value="not-an-email"
          message={{ type: 'error', message: 'This is an error message', testID: 'ds-inline-message-error' }}
        />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['SearchBar2026']}>
        <SearchBar2026
          value={search.query}
          isLoading={search.loading}
          placeholder="Search"
          clearAccessibilityLabel="Clear search"
          onChangeText={search.handleChangeText}
          onClear={search.handleClear}
        />
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

type DateChoiceProps = {
  label: string
  field: DateField
  active: DateField | undefined
  /**
   * Called with the field's own key when picking starts and with undefined when it is over.
   */
  onActivate: (field: DateField | undefined) => void
}

/**
 * Each instance has its own date and anchor, so the payment and due dates are independent; only
 * the highlight is shared, through active.
 */
function DateChoice({ label, field, active, onActivate }: DateChoiceProps) {
  const intl = useIntl()
  // Undefined until the first pick, in which case the field gets no value and the picker no
  // initial date.
  const [date, setDate] = useState<Date>()
  const { anchor, pickDate } = useAnchoredDatePicker()
  // For the due date the order is: 'due' becomes active, the picker is awaited, a chosen date is
  // stored, and the active key goes back to undefined. Activating before the await keeps the field
  // highlighted while the picker is pending.
  const choose = async () => {
    onActivate(field)
    const chosen = await pickDate({ initialDate: date })
    // A pick that yields no date keeps the earlier one, so backing out does not empty the field.
    if (chosen) setDate(chosen)
    onActivate(undefined)
  }
  // The wrapping View carries the anchor ref. collapsable={false} stops React Native from
  // flattening it away on Android, which would leave the ref without a native view.
  return (
    <View ref={anchor} collapsable={false}>
      <DSDatePicker
        label={label}
        description="Tap to pick a date"
        placeholder="Select date"
        value={date && intl.formatDateTime(date.getTime(), { style: 'medium-year-month-day' })}
        active={active === field}
        onPress={() => void choose()}
      />
    </View>
  )
}

function CurrencyMenu() {
  const { text } = useSemanticColors()
  const [selectedId, setSelectedId] = useState<string>('usd')
  // With 'jpy' stored, this yields JPY and Japanese Yen. The fallback to the first entry means
  // selected is never undefined, so the code below can read its fields without a check.
  const selected = currencies.find(({ id }) => id === selectedId) ?? currencies[0]
  // The items are rebuilt on each render, so the check mark moves to the entry whose id equals
  // selected.id, as both icon and sfSymbol. For trailingIcon, undefined counts as a prop that was
  // not passed, whereas null is an explicit value, used when the menu reports no options.
  return (
    <DSMenu
      disableWhenSingleOption
      items={currencies.map(({ id, name }) => ({
        id,
        title: name,
        icon: id === selected.id ? CheckIcon : undefined,
        sfSymbol: id === selected.id ? 'checkmark' : undefined,
        // Each handler closes over its own id, so a press stores that entry and the field shows
        // its code and name on the next render.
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

const { padding } = dsSizes

const styles = StyleSheet.create({
  menu: { gap: padding.spacing3 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: padding.spacing3 },
})
