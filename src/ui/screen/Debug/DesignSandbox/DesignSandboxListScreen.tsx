/*
 * Renders sample list rows, a section panel and their loading and disabled variants, filled with
 * fixed text. Pressable rows, headers and the copy button share one handler that shows a toast, so
 * nothing here navigates or copies. Amount builds the trailing money accessory for item rows and
 * adapts to the row layout. The only state sits in Panel, which tracks the chosen date pill and
 * whether the custom range pill is present.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { IconButton2026 } from '@/design-system/button/IconButton2026'
import { BankIcon, CardIcon, CopyIcon, RefundIcon } from '@/design-system/icons/icons'
import { DSDisclosureChevron } from '@/design-system/row/DSDisclosureChevron'
import { DSInfoRow } from '@/design-system/row/DSInfoRow'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { DSItemSeparator } from '@/design-system/row/DSItemSeparator'
import { DSListRow } from '@/design-system/row/DSListRow'
import { DSListRowFooter } from '@/design-system/row/DSListRowFooter'
import { DSNavigationRow } from '@/design-system/row/DSNavigationRow'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { DSSectionHeader } from '@/design-system/section/DSSectionHeader'
import { FlatListRow } from '@/design-system/section/FlatListRow'
import { SectionPanel } from '@/design-system/section/SectionPanel'
import { StatusBadge } from '@/design-system/section/StatusBadge'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import showToast from '@/design-system/toast/showToast'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'
import { IconBadge } from './IconBadge'

/**
 * Kept at module level, so every row gets the same function on every render. It takes no
 * parameters, so whatever a component passes to its press handler is ignored.
 */
const tapped = () => showToast('success', 'Row tapped')

/**
 * The ids are the values that Panel stores as its selection. Don't use 'extended' as an id here:
 * Panel reserves it for the custom range pill, and the two could no longer be told apart.
 */
const ranges = [
  { id: 'today', label: 'Today' },
  { id: 'week', label: '7 days' },
  { id: 'month', label: '4 weeks' },
  { id: 'quarter', label: 'Quarter to date' },
  { id: 'year', label: 'Year to date' },
]

export function DesignSandboxListScreen() {
  const { icons } = useSemanticColors()
  // A React element is only a description, so this one can be used in both the payout row and the
  // transfer row, and each place mounts its own icon.
  const bank = <BankIcon width={20} fill={icons.primary} />
  // In the isFullWidth groups, the item rows and the panel's content bring their own horizontal
  // padding through styles.inset. Rows in the other groups pass no such style, so moving a sample
  // between the two kinds of group means adding or removing the inset.
  return (
    <DesignSandboxPage>
      <DesignSandboxGroup names={['DSSectionHeader', 'DSItemRow']} isFullWidth>
        <DSSectionHeader title="Activity" count={1234} onPress={tapped} />
        <DSItemRow
          primary="Amara Lindqvist"
          secondary="Payment"
          tertiary="10:24"
          accessory={<Amount text="$1,204.55" status={<StatusBadge type="positive" label="Succeeded" />} />}
          onPress={tapped}
          style={styles.inset}
        />
        <DSItemRow
          primary="Payout to bank"
          secondary="Arrives tomorrow"
          leadingAccessory={<IconBadge>{bank}</IconBadge>}
          accessory={<Amount text="−$980.00" />}
          onPress={tapped}
          style={styles.inset}
        />
        <DSItemRow
          primary="Refund"
          secondary="Northwind Trading"
          leadingAccessory={
            <IconBadge>
              <RefundIcon width={20} fill={icons.primary} />
            </IconBadge>
          }
          accessory={<DSDisclosureChevron />}
          onPress={tapped}
          style={styles.inset}
        />
        <DSItemRow state="loading" shimmer showDivider={false} style={styles.inset} />
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['SectionPanel', 'SegmentedDateFilter']} isFullWidth>
        <Panel />
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSInfoRow']}>
        <DSInfoRow label="Statement descriptor" value="NORTHWIND" />
        <DSInfoRow
          label="Payment ID"
          value="pay_8Hq2"
          accessory={
            <IconButton2026
              accessibilityLabel="Copy"
              icon={<CopyIcon width={16} fill={icons.primary} />}
              onPress={tapped}
              style={styles.smallButton}
            />
          }
        />
        <DSInfoRow
          layout="double"
          label="Card"
          value="Visa •••• 4242"
          leadingAccessory={<CardIcon width={20} fill={icons.primary} />}
          showDivider={false}
        />
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSListRow', 'DSListRowFooter']}>
        <DSListRow
          label="Available"
          value="$58,098.23"
          accessory={<DSDisclosureChevron />}
          footer={
            <DSListRowFooter
              label="Arrives in your bank account on Friday"
              icon={<BankIcon width={12} fill={icons.primary} />}
            />
          }
          onPress={tapped}
        />
        <DSListRow label="Reserved" value="$1,000.00" state="disabled" />
        <DSListRow label="" value="" state="loading" showDivider={false} />
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSNavigationRow']}>
        <DSNavigationRow label="Operations" value="$58,098.23" onPress={tapped} />
        <DSNavigationRow
          label="Standard transfer"
          leadingAccessory={<IconBadge>{bank}</IconBadge>}
          onPress={tapped}
        />
        <DSNavigationRow label="Wire transfer" value="Not available" state="disabled" />
        <DSNavigationRow label="Loading" value="Loading" state="loading" />
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['FlatListRow', 'DSItemSeparator']} isFullWidth>
        <FlatListRow
          primaryText="Monthly report"
          secondaryText="May 2026"
          tertiaryText="Ready to download"
          trailingText="$4,120"
          onPress={tapped}
        />
        <FlatListRow primaryText="Yearly report" trailingText="$51,300" onPress={tapped} />
        <DSItemSeparator />
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

/**
 * Expects text that is already formatted, with sign and currency, and prints it unchanged. The
 * status goes below the amount; when it is left out, as for the payout, nothing is rendered there.
 */
function Amount({ text, status }: { text: string; status?: ReactNode }) {
  const colors = useSemanticColors()
  const { stackRow } = useRowStacking()
  // When stackRow is true, the later style wins and alignItems turns from flex-end to flex-start,
  // while the gap from styles.amount still applies. Swapping the two styles would keep the amount
  // at the end edge in both layouts.
  return (
    <View style={[styles.amount, stackRow && styles.stackedAmount]}>
      <Text style={[TYPOGRAPHY.bodyMediumEmphasized, tabularFigures, { color: colors.text.primary }]}>
        {text}
      </Text>
      {status}
    </View>
  )
}

/**
 * Connects two independent states to the panel's date filter: selected says which pill is chosen,
 * and hasOwnRange says whether the custom range pill exists at all.
 */
function Panel() {
  // Starts on the '7 days' pill. The type is inferred as string, which lets it hold the ids from
  // ranges as well as 'extended'.
  const [selected, setSelected] = useState('week')
  // Starts as true, so the 'May 1 – May 28' pill is there from the first render; false passes null
  // as extendedPill.
  const [hasOwnRange, setOwnRange] = useState(true)
  return (
    <SectionPanel
      title="Gross volume"
      onPress={tapped}
      dateFilter={{
        pinnedItems: ranges,
        selectedPillId: selected,
        onPinnedPress: setSelected,
        // Brings the custom range pill back without choosing it, so with 'week' selected the
        // choice stays on '7 days'. If the pill is already present, the state does not change.
        onMorePress: () => setOwnRange(true),
        extendedPill: hasOwnRange
          ? {
              label: 'May 1 – May 28',
              // Stores an id that matches no entry in ranges, so none of the pinned items shares
              // the selection with this pill.
              handlePress: () => setSelected('extended'),
              handleDismiss: () => setOwnRange(false),
            }
          : null,
      }}
      footerLabel="See all reports"
      onFooterPress={tapped}
    >
      <View style={styles.inset}>
        <DSInfoRow label="Net volume" value="$12,480.10" />
        <DSInfoRow label="Fees" value="−$402.77" showDivider={false} />
      </View>
    </SectionPanel>
  )
}

const { padding } = dsSizes

/**
 * inset serves both the item rows and the panel's content, so a change to it moves them together
 * and keeps their edges in line. stackedAmount holds only the property that differs, because it is
 * applied on top of amount.
 */
const styles = StyleSheet.create({
  inset: { paddingHorizontal: padding.spacing6 },
  amount: { alignItems: 'flex-end', gap: padding.spacing2 },
  stackedAmount: { alignItems: 'flex-start' },
  smallButton: { width: 36, height: 36 },
})
