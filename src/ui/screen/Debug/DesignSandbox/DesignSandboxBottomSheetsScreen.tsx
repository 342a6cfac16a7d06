/*
 * Shows the sheet and menu components with sample content, along with two switches that change how
 * native sheets behave. The switches write to the shared debug settings, while the samples keep
 * their own state and mostly answer with a toast. Two ways of opening a sheet stand side by side:
 * HandleSheet calls methods on a ref, and NativeSheet passes a visible flag that it must clear
 * itself when the sheet asks to close.
 */
import { type ReactNode, useRef, useState } from 'react'
import { StyleSheet, Text, type TextStyle, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { DSCard } from '@/design-system/card/DSCard'
import { DSSwitchCell, type DSSwitchCellProps } from '@/design-system/choice/DSSwitchCell'
import { CancelIcon, CopyIcon, EditIcon, TrashIcon } from '@/design-system/icons/icons'
import { DSMenu } from '@/design-system/menu/DSMenu'
import { MenuView } from '@/design-system/menu/MenuView'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { DSBottomSheet, type DSBottomSheetHandle } from '@/design-system/sheet/DSBottomSheet'
import { DSNativeBottomSheet, type DSNativeBottomSheetProps } from '@/design-system/sheet/DSNativeBottomSheet'
import { DSNativeBottomSheetHeader } from '@/design-system/sheet/DSNativeBottomSheetHeader'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import showToast from '@/design-system/toast/showToast'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { setDebugSettings, useDebugSettings } from '@/session/access/debugSettings'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'

/**
 * The switches read and write the debug settings directly, so nothing has to be handed to the
 * sheets below. The sample that is not dismissible gets a header with a close button, wired to the
 * close function of its NativeSheet, so that it can still be closed.
 */
export function DesignSandboxBottomSheetsScreen() {
  const { text } = useSemanticColors()
  const settings = useDebugSettings()
  return (
    <DesignSandboxPage>
      <View style={styles.section}>
        <Text accessibilityRole="header" style={[TYPOGRAPHY.headingHeading, { color: text.primary }]}>
          Experimental
        </Text>
        <Text style={[TYPOGRAPHY.bodySmall, { color: text.secondary }]}>
          These reach into platform implementation details, so none is on by default. They apply to every
          sheet in the app, not just these demos, and persist until you turn them back off.
        </Text>
        <SwitchCard
          label="Use design-system scrim (iOS)"
          description="Matches DSBottomSheet in light and dark mode and follows UIKit's presentation and dismissal fades. Android already uses the same scrim tokens."
          value={settings.dsNativeBottomSheetDimming}
          onValueChange={(value) => void setDebugSettings({ dsNativeBottomSheetDimming: value })}
          testID="ds-native-bottom-sheet-dimming-switch"
        />
      </View>
      <SwitchCard
        label="Hide the settings gear"
        description="Takes the gear off every sheet, for when it sits over the layout you are trying to judge. This screen stays reachable from Settings › Debug › Design sandbox."
        value={settings.dsNativeBottomSheetHideSettingsButton}
        onValueChange={(value) => void setDebugSettings({ dsNativeBottomSheetHideSettingsButton: value })}
        testID="ds-native-bottom-sheet-hide-settings-switch"
      />
      <DesignSandboxGroup names={['DSBottomSheet', 'DSNativeBottomSheet']}>
        <HandleSheet />
        <NativeSheet label="Native sheet" title="Freeze card?" content={<Note />} footer={twoButtons} />
        <NativeSheet label="Native sheet, expandable" title="Activity" expandable content={<Rows />} />
        <NativeSheet
          label="Native sheet, not dismissible"
          dismissible={false}
          header={(close) => (
            <DSNativeBottomSheetHeader title="Filter" closeButtonStyle="circular" onClose={close} />
          )}
          content={<Note />}
        />
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSMenu', 'MenuView']}>
        <DSMenu items={menuItems} accessibilityLabel="Menu">
          {() => <MenuTrigger label="Menu" />}
        </DSMenu>
        <MenuView
          actions={menuActions}
          onPressAction={({ nativeEvent }) => showToast('success', nativeEvent.event)}
        >
          <View accessible accessibilityRole="button" accessibilityLabel="Native menu">
            <MenuTrigger label="Native menu" />
          </View>
        </MenuView>
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

/**
 * Puts a single switch cell in a card under its component label. showDivider comes after the
 * spread, so it stays false whatever the caller passes, as there is no second cell to divide from.
 */
function SwitchCard(props: DSSwitchCellProps) {
  return (
    <DesignSandboxGroup names={['DSSwitchCell']}>
      <DSCard style={styles.card}>
        <DSSwitchCell {...props} showDivider={false} />
      </DSCard>
    </DesignSandboxGroup>
  )
}

/**
 * Opens and closes the sheet through its ref, with no visible state in React. The close icon and
 * both footer buttons do nothing but dismiss it.
 */
function HandleSheet() {
  const { icons } = useSemanticColors()
  // Null until the sheet has mounted, hence the optional calls: a press before that does nothing
  // instead of throwing.
  const sheet = useRef<DSBottomSheetHandle>(null)
  const close = () => sheet.current?.dismiss()
  return (
    <>
      <DSButton type="tertiary" label="Sheet" onPress={() => sheet.current?.present()} />
      <DSBottomSheet
        ref={sheet}
        title="Mark as paid?"
        leftButton={{
          icon: <CancelIcon width={20} fill={icons.primary} />,
          accessibilityLabel: 'Close',
          onPress: close,
        }}
        disclaimerText="Your customer will not be charged."
        footerButton={{ text: 'Mark as paid', action: close }}
        secondaryFooterButton={{ text: 'Cancel', action: close }}
      >
        <Note style={styles.alignedNote} />
      </DSBottomSheet>
    </>
  )
}

/**
 * Takes its props from the sheet's own type, so they follow changes there. The header is a
 * function instead of a node because the close action exists just inside NativeSheet, which passes
 * it in.
 */
type NativeSheetProps = Pick<
  DSNativeBottomSheetProps,
  'title' | 'expandable' | 'dismissible' | 'content' | 'footer'
> & { label: string; header?: (close: () => void) => ReactNode }

/**
 * Pairs a button with a sheet controlled by state. The label goes to the button and the remaining
 * props go on to the sheet. Without a header function the sheet receives undefined as its header.
 */
function NativeSheet({ label, header, ...props }: NativeSheetProps) {
  const [visible, setVisible] = useState(false)
  // Serves both the header's close button and the sheet's own close request. Without it on
  // onRequestClose, visible would stay true after such a request, and a later press on the button
  // would change nothing.
  const close = () => setVisible(false)
  return (
    <>
      <DSButton type="tertiary" label={label} onPress={() => setVisible(true)} />
      <DSNativeBottomSheet
        {...props}
        header={header?.(close)}
        visible={visible}
        onRequestClose={close}
        showToastHost
      />
    </>
  )
}

/**
 * The style prop comes last, so it overrides single values: alignedNote replaces the horizontal
 * padding, while the bottom padding from styles.note remains.
 */
function Note({ style }: { style?: TextStyle }) {
  const { text } = useSemanticColors()
  return (
    <Text style={[TYPOGRAPHY.bodyMedium, styles.note, { color: text.secondary }, style]}>
      This card will be unable to authorize any transactions once frozen, including any recurring
      transactions.
    </Text>
  )
}

/**
 * Twenty rows, to give the expandable sheet plenty of content. Index 0 becomes "Payment 1" and
 * index 19 "Payment 20". The index is good enough as a key because the list is fixed and its order
 * does not change.
 */
const Rows = () =>
  Array.from({ length: 20 }, (_, index) => (
    <DSItemRow
      key={index}
      primary={`Payment ${index + 1}`}
      secondary="Northwind Trading"
      onPress={() => showToast('success', `Payment ${index + 1}`)}
      style={styles.row}
    />
  ))

/**
 * A shared element, built once when the module loads. That happens before styles at the bottom is
 * initialised, so the flex values are written inline. Equal flex makes the two buttons share the
 * width.
 */
const twoButtons = (
  <>
    <DSButton type="tertiary" size="large" label="Clear" contentPaddingHorizontal={16} style={{ flex: 1 }} />
    <DSButton size="large" label="Apply" contentPaddingHorizontal={16} style={{ flex: 1 }} />
  </>
)

/**
 * Just the look of a trigger, with no press handling. DSMenu or MenuView around it opens the menu,
 * and for MenuView the wrapping View supplies the button role and label.
 */
function MenuTrigger({ label }: { label: string }) {
  const { button } = useSemanticColors()
  return (
    <View style={[styles.trigger, { backgroundColor: button.secondary.background.default }]}>
      <Text style={[TYPOGRAPHY.labelMediumEmphasized, { color: button.secondary.text.default }]}>
        {label}
      </Text>
    </View>
  )
}

/**
 * Uses one title for the item's text and its toast, so the two cannot differ. It must stand above
 * menuItems, which calls it while the module loads.
 */
const chosen = (title: string) => ({ title, onPress: () => showToast('success', title) })

/**
 * Covers a normal, a disabled and a destructive item.
 */
const menuItems = [
  { id: 'edit', icon: EditIcon, ...chosen('Edit') },
  { id: 'copy', icon: CopyIcon, disabled: true, ...chosen('Copy link') },
  { id: 'delete', icon: TrashIcon, destructive: true, ...chosen('Delete') },
]

/**
 * Covers a checked action, a nested submenu, an inline group and a disabled action. "as const"
 * keeps values such as 'on' as literal types instead of widening them to string. These actions
 * have no handlers of their own; MenuView reports the choice through onPressAction.
 */
const menuActions = [
  { title: 'Daily', state: 'on' },
  { title: 'Weekly' },
  { title: 'More', subactions: [{ title: 'Monthly' }, { title: 'Yearly' }] },
  {
    title: 'Danger',
    displayInline: true,
    subactions: [{ title: 'Delete', attributes: { destructive: true } }],
  },
  { title: 'Not now', attributes: { disabled: true } },
] as const

const { padding, borderRadius } = dsSizes

/**
 * Placed below the components that use it, which works because they read it when they render,
 * after the module has loaded.
 */
const styles = StyleSheet.create({
  section: { gap: padding.spacing3 },
  card: { paddingHorizontal: padding.spacing5 },
  note: { paddingHorizontal: padding.spacing5, paddingBottom: padding.spacing5 },
  // In line with the buttons below it.
  alignedNote: { paddingHorizontal: padding.spacing6 },
  row: { paddingHorizontal: padding.spacing5 },
  trigger: {
    alignItems: 'center',
    paddingVertical: padding.spacing4,
    borderRadius: borderRadius.rounded,
  },
})
