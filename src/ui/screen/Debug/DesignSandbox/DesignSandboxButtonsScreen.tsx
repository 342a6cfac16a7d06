/*
 * Lays out the button components in their types, sizes and states for comparison by eye. Presses
 * are written to the log and have no other effect outside the button, except on the first swipe
 * button, which also shows a loading state for a moment. The small helper components below the
 * page multiply one sample over the shared lists of types and sizes, so extending a list extends
 * each group that maps over it.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSActionHScrollRow } from '@/design-system/actions/DSActionHScrollRow'
import { QuickActionBar } from '@/design-system/actions/QuickActionBar'
import { ActionChip } from '@/design-system/button/ActionChip'
import { DSButton, type DSButtonProps } from '@/design-system/button/DSButton'
import { DSSwipeButton } from '@/design-system/button/DSSwipeButton'
import type { DSButtonType } from '@/design-system/button/getButtonColors'
import { IconButton2026, type IconButton2026Props } from '@/design-system/button/IconButton2026'
import { EditIcon } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { AppLogger } from '@/observability/AppLogger'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'
import { DSAddButton, type DSAddButtonSize } from './DSAddButton'

/**
 * The order is the order on screen, for both DSButton and DSAddButton.
 */
const types: readonly DSButtonType[] = ['primary', 'secondary', 'tertiary', 'textOnly']
const addButtonSizes: readonly DSAddButtonSize[] = ['large', 'medium', 'small']
/**
 * Returns a handler instead of logging at once, so log('chip') can be written directly as a prop:
 * the call happens during render, the log entry when the handler runs.
 */
const log = (text: string) => () => AppLogger.log(text)

/**
 * Groups marked isFullWidth hold the swipe buttons and the scrolling action row.
 */
export function DesignSandboxButtonsScreen() {
  return (
    <DesignSandboxPage>
      <DesignSandboxGroup names={['DSButton']}>
        <ButtonPairs first={{ size: 'large' }} second={{ size: 'medium' }} />
        <ButtonPairs first={{ size: 'small' }} second={{ size: 'small', enabled: false }} />
        <ButtonPairs first={{ isLoading: true }} second={{ isLoading: true, enabled: false }} />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSAddButton']}>
        {addButtonSizes.map((size) => (
          <AddButtons key={size} size={size} />
        ))}
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSSwipeButton']} isFullWidth>
        <SwipeToPay />
        <DSSwipeButton label="Slide to pay" disabled onSwipeComplete={log('2026 swipe complete')} />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['IconButton2026']}>
        <View style={styles.row}>
          <EditButton variant="primary" />
          <EditButton variant="secondary" />
          <EditButton variant="tertiary" />
          <EditButton active />
          <EditButton disabled />
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['ActionChip']}>
        <View style={styles.row}>
          <ActionChip label="Edit" onPress={log('chip')} />
          <ActionChip label="Delete" isDestructive onPress={log('chip')} />
          <ActionChip label="Disabled" disabled />
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSActionHScrollRow']} isFullWidth>
        <DSActionHScrollRow
          actions={['Add funds', 'Send', 'Convert', 'Pay out', 'Details'].map((label) => ({
            id: label,
            label,
            onPress: log(label),
          }))}
        />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['QuickActionBar']}>
        <QuickActionBar
          actions={[
            { label: 'Send', onPress: log('Send') },
            { label: 'Request', onPress: log('Request') },
          ]}
          moreMenuItems={[
            { id: 'edit', title: 'Edit', icon: EditIcon, onPress: log('Edit') },
            { id: 'remove', title: 'Remove', destructive: true, onPress: log('Remove') },
          ]}
        />
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

/**
 * The properties in which the two buttons of a pair may differ. Type, label and onPress are set by
 * ButtonPairs.
 */
type ButtonVariant = Pick<DSButtonProps, 'size' | 'enabled' | 'isLoading'>

/**
 * Draws both variants next to each other for each type. Four types give 8 buttons per call, so the
 * three calls above draw 24. The wrapping rows nest, which keeps a pair together when the outer
 * row breaks.
 */
function ButtonPairs({ first, second }: { first: ButtonVariant; second: ButtonVariant }) {
  return (
    <View style={styles.row}>
      {types.map((type) => (
        <View key={type} style={styles.row}>
          <DSButton {...first} type={type} label="Label" onPress={log(`2026 ${type}`)} />
          <DSButton {...second} type={type} label="Label" onPress={log(`2026 ${type}`)} />
        </View>
      ))}
    </View>
  )
}

/**
 * Returns an array of two rows, enabled first and then disabled, so each row needs a key, made
 * from the boolean as text. A row has one button per type plus a loading one, 5 in all, which
 * makes 30 over the three sizes. The loading button is primary in the first row and secondary in
 * the second; its onPress does not fire, because DSAddButton disables itself while loading.
 */
function AddButtons({ size }: { size: DSAddButtonSize }) {
  return [true, false].map((enabled) => (
    <View key={`${enabled}`} style={styles.row}>
      {types.map((type) => (
        <DSAddButton key={type} size={size} type={type} enabled={enabled} onPress={log('add')} />
      ))}
      <DSAddButton size={size} type={enabled ? 'primary' : 'secondary'} loading onPress={log('add')} />
    </View>
  ))
}

/**
 * The icon is omitted from the props because it is built here in the colour of the variant. The
 * fixed label, icon and onPress follow the spread and so win over the caller's.
 */
function EditButton(props: Omit<IconButton2026Props, 'icon'>) {
  const { button } = useSemanticColors()
  // The active and disabled samples pass no variant, so their icon takes the secondary text
  // colour. The fallback affects just the colour; no variant is passed on to the button.
  const { text } = button[props.variant ?? 'secondary']
  return (
    <IconButton2026
      {...props}
      accessibilityLabel="Edit"
      icon={<EditIcon width={20} fill={text.default} />}
      onPress={log('edit')}
    />
  )
}

/** Shows a loading state for a moment, to simulate a payment. */
function SwipeToPay() {
  const [isLoading, setLoading] = useState(false)
  // Runs when isLoading changes. After a swipe sets it to true, the timer sets it back after 1500
  // ms, and the run that follows ends at the first line.
  useEffect(() => {
    if (!isLoading) return
    const timer = setTimeout(() => setLoading(false), 1500)
    // Clears the timer if the page is left during those 1500 ms, so it does not set state on an
    // unmounted component.
    return () => clearTimeout(timer)
  }, [isLoading])
  return (
    <DSSwipeButton
      label="Slide to pay"
      isLoading={isLoading}
      onSwipeComplete={() => {
        AppLogger.log('2026 swipe complete')
        setLoading(true)
      }}
    />
  )
}

/**
 * Wrapping lets the wider groups run over several lines on a narrow screen.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: dsSizes.padding.spacing3 },
})
