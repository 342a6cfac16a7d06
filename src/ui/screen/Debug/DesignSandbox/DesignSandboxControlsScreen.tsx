/*
 * Renders a page of live samples of choice controls, text, toasts and a popover menu, each set in
 * a group that carries the component names. Two pieces of local state drive the interactive choice
 * samples. The boolean isOn is shared by the checkbox, radio, switch, their cells and the chips,
 * and speed by the segmented control, the toggle cards and the radio cells. A press on one sample
 * therefore moves the others bound to the same state. Disabled choice samples have fixed values
 * and no handlers, and all state starts afresh when the screen mounts again.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DSCheckbox } from '@/design-system/choice/DSCheckbox'
import { DSCheckboxCell } from '@/design-system/choice/DSCheckboxCell'
import { DSChip } from '@/design-system/choice/DSChip'
import { DSRadio } from '@/design-system/choice/DSRadio'
import { DSRadioCell } from '@/design-system/choice/DSRadioCell'
import { DSSegmentedControl } from '@/design-system/choice/DSSegmentedControl'
import { DSSwitch } from '@/design-system/choice/DSSwitch'
import { DSSwitchCell } from '@/design-system/choice/DSSwitchCell'
import { DSToggleCard } from '@/design-system/choice/DSToggleCard'
import LumoText from '@/design-system/classic/LumoText'
import { CalendarIcon, ChevronDownIcon, CopyIcon, EditIcon, TrashIcon } from '@/design-system/icons/icons'
import { LumoPopoverMenu } from '@/design-system/menu/LumoPopoverMenu'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import showToast, { type ToastType } from '@/design-system/toast/showToast'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import LumoButton from '@/ui/kit/LumoButton'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'

/**
 * One list feeds three samples, so a third entry would add a segment, a card and a radio cell at
 * once. The key also serves as the React key in both maps and must stay unique. Without as const
 * the keys would widen to string, and Speed with them.
 */
const speeds = [
  { key: 'standard', label: 'Standard', detail: '1–3 business days' },
  { key: 'instant', label: 'Instant', detail: 'Within 30 minutes' },
] as const
/**
 * Works out to 'standard' | 'instant' and follows the list, so a new entry in speeds widens it
 * without an edit here.
 */
type Speed = (typeof speeds)[number]['key']

/**
 * The annotation makes a misspelt type a compile error, but does not demand that each ToastType be
 * listed. Every entry is the React key, the button label and the toast's type in one: 'info' gives
 * a button that shows “info” in its toast text.
 */
const toastTypes: readonly ToastType[] = ['success', 'error', 'info', 'neutral']

export function DesignSandboxControlsScreen() {
  const { text } = useSemanticColors()
  // Checkboxes and switches hand their new value to setOn, while the radio and the chips flip the
  // current one, so a second press on the radio turns it off again. The Range and Medium chips
  // flip it without showing it: pressing Range while isOn is true switches off the Today chip, the
  // checkbox and the switch.
  const [isOn, setOn] = useState(true)
  // Chooses the layout of the toggle cards. When false, the container becomes a row and each card
  // gets flex 1, so two cards take half the width each, less the gap. When true, both styles drop
  // out and the cards stand in a column; the two conditions must change together, as flex 1 in a
  // column would act on height.
  const { stackAccessories } = useRowStacking()
  // Holds exactly one key at any time, so one card and one radio cell are selected. Pressing the
  // Instant card sets 'instant', which also moves the segmented control and the radio cells.
  const [speed, setSpeed] = useState<Speed>('standard')
  return (
    <DesignSandboxPage>
      <DesignSandboxGroup names={['DSSegmentedControl']}>
        <DSSegmentedControl options={speeds} selectedKey={speed} onSelect={setSpeed} />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSToggleCard']}>
        <View style={[styles.cards, !stackAccessories && styles.sideBySide]}>
          {speeds.map(({ key, label, detail }) => (
            <DSToggleCard
              key={key}
              accessibilityLabel={`${label}, ${detail}`}
              selected={speed === key}
              onPress={() => setSpeed(key)}
              style={!stackAccessories && styles.card}
            >
              <View style={styles.cardContent}>
                <Text style={[TYPOGRAPHY.bodyMediumEmphasized, { color: text.primary }]}>{label}</Text>
                <Text style={[TYPOGRAPHY.bodySmall, { color: text.secondary }]}>{detail}</Text>
              </View>
            </DSToggleCard>
          ))}
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSCheckbox', 'DSRadio', 'DSSwitch']}>
        <View style={styles.row}>
          <DSCheckbox accessibilityLabel="Checkbox" selected={isOn} onValueChange={setOn} />
          <DSCheckbox accessibilityLabel="Disabled checkbox" selected disabled />
          <DSRadio accessibilityLabel="Radio" selected={isOn} onPress={() => setOn(!isOn)} />
          <DSRadio accessibilityLabel="Disabled radio" selected disabled />
          <DSSwitch accessibilityLabel="Switch" value={isOn} onValueChange={setOn} />
          <DSSwitch accessibilityLabel="Disabled switch" value disabled />
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSCheckboxCell', 'DSRadioCell', 'DSSwitchCell']}>
        <DSCheckboxCell
          label="Send a receipt"
          description="To the customer’s e-mail address"
          selected={isOn}
          onValueChange={setOn}
        />
        {speeds.map(({ key, label }) => (
          <DSRadioCell key={key} label={label} selected={speed === key} onPress={() => setSpeed(key)} />
        ))}
        <DSSwitchCell label="Notifications" value={isOn} onValueChange={setOn} showDivider={false} />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSChip']}>
        <View style={styles.row}>
          <DSChip label="Today" active={isOn} onPress={() => setOn(!isOn)} />
          <DSChip
            label="Range"
            leftIcon={CalendarIcon}
            rightIcon={ChevronDownIcon}
            onPress={() => setOn(!isOn)}
          />
          <DSChip label="Disabled" disabled />
          <DSChip label="Loading" loading />
          <DSChip label="Medium" size="medium" onPress={() => setOn(!isOn)} />
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['LumoText']}>
        <LumoText accessibilityRole="header" typography="heading.large" color="color.text.emphasized">
          The classic look
        </LumoText>
        <LumoText typography="body.medium" color="color.text.subdued">
          Set in the platform’s own face, with a grid of eight points.
        </LumoText>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['LumoToast']}>
        <View style={styles.row}>
          {toastTypes.map((type) => (
            <LumoButton
              key={type}
              type="secondary"
              size="small"
              label={type}
              onPress={() => showToast(type, `This is how “${type}” looks`)}
            />
          ))}
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['LumoPopoverMenu']}>
        <LumoPopoverMenu
          triggerStyle={styles.trigger}
          items={[
            { id: 'edit', title: 'Edit', icon: EditIcon, onPress: () => showToast('neutral', 'Edit') },
            { id: 'copy', title: 'Copy link', icon: CopyIcon, disabled: true, onPress: () => undefined },
            {
              id: 'remove',
              title: 'Remove',
              icon: TrashIcon,
              destructive: true,
              // Despite the destructive styling, this only shows a toast and the sample item stays
              // in the menu.
              onPress: () => showToast('neutral', 'Remove'),
            },
          ]}
        >
          {() => (
            <LumoText typography="label.large.emphasized" color="color.text.action.primary">
              Choose an action
            </LumoText>
          )}
        </LumoPopoverMenu>
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

const { padding } = dsSizes

/**
 * Declared below the component that reads it, which works because the component body runs only on
 * render, after the module has been evaluated. The trigger's alignSelf keeps it as wide as its
 * text in a column parent, where it would otherwise stretch.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: padding.spacing4 },
  cards: { gap: padding.spacing4 },
  sideBySide: { flexDirection: 'row' },
  trigger: { alignSelf: 'flex-start', paddingVertical: 10 },
  card: { flex: 1 },
  cardContent: { paddingVertical: padding.spacing4 },
})
