/*
 * Shows the kit's selection cards, buttons, bottom sheets, confirm dialog and clipboard hook on
 * one scrolling page with fixed sample data. Pressing the first card presents the account sheet,
 * whose choice is stored as an id and comes back to the card as the matching title and icon. The
 * sheets open through refs, while the confirm dialog follows a boolean in state.
 */
import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { BankIcon, CardIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoButton from '@/ui/kit/LumoButton'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { SelectBottomSheet } from '@/ui/kit/SelectBottomSheet'
import { SelectCard } from '@/ui/kit/SelectCard'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { SampleGlyph } from './SampleGlyph'

/**
 * At module level, the array and its icon elements stay the same across renders. An element is
 * only a description, so SampleGlyph calls its theme hook when rendered, and one element can serve
 * both the card and the sheet. Ids must be unique across the groups, because the account lookup
 * flattens them.
 */
const groups = [
  {
    key: 'payments',
    title: 'Payments balance',
    items: [
      {
        id: 'eur',
        title: 'Euro',
        subtitle: 'Available now',
        trailing: '€12,480.00',
        icon: <SampleGlyph icon={BankIcon} />,
      },
      {
        id: 'usd',
        title: 'US dollar',
        trailing: '$310.25',
        icon: <SampleGlyph icon={BankIcon} />,
        disabled: true,
      },
    ],
  },
  {
    key: 'cards',
    title: 'Cards',
    items: [{ id: 'card', title: 'Team card', icon: <SampleGlyph icon={CardIcon} /> }],
  },
]

export function KitSheets() {
  // Both handles are null until their sheets mount, hence the optional calls in the press
  // handlers.
  const sheet = useRef<LumoBottomSheetHandle>(null)
  const accounts = useRef<LumoBottomSheetHandle>(null)
  // Must match the id of an item, or the card starts without a title and icon.
  const [accountId, setAccountId] = useState('eur')
  // Confirming and dismissing both just set this back to false, which hides the dialog.
  const [isAsking, setAsking] = useState(false)
  const copy = useCopyToClipboard('Account number copied')
  // Derived rather than stored, so it can't disagree with the id: 'card' is searched for in eur,
  // usd, card and gives 'Team card'. An unknown id gives undefined.
  const account = groups.flatMap(({ items }) => items).find(({ id }) => id === accountId)
  return (
    <LumoScrollView contentContainerStyle={styles.page}>
      <SelectCard
        label="From"
        title={account?.title}
        subtitle="Northwind Trading"
        icon={account?.icon}
        callout="Arrives within minutes"
        onPress={() => accounts.current?.present()}
      />
      <SelectCard label="To" disabled onPress={() => undefined} />
      <LumoButton size="large" label="Open a sheet" onPress={() => sheet.current?.present()} />
      <LumoButton size="large" type="secondary" label="Ask first" onPress={() => setAsking(true)} />
      <LumoButton size="large" type="secondary" label="Copy" onPress={() => void copy('ES91 2100')} />

      <SelectBottomSheet
        ref={accounts}
        title="Send from"
        groups={groups}
        selectedId={accountId}
        onSelect={setAccountId}
      />
      <LumoBottomSheet
        ref={sheet}
        title="Filter by status"
        scrollable
        footerButtons={[
          { text: 'Clear', type: 'secondary', action: () => sheet.current?.dismiss() },
          { text: 'Apply', action: () => sheet.current?.dismiss() },
        ]}
      >
        <LumoText typography="body.medium" color="color.text" style={styles.text}>
          Only payments with one of the chosen statuses are listed.
        </LumoText>
      </LumoBottomSheet>
      <LumoConfirmDialog
        isVisible={isAsking}
        title="Remove this limit?"
        message="The card can then be spent up to its balance."
        confirmText="Remove"
        confirmActionStyle="destructive"
        onConfirm={() => setAsking(false)}
        onDismiss={() => setAsking(false)}
      />
    </LumoScrollView>
  )
}

const styles = StyleSheet.create({
  page: { padding: spacing(2), gap: spacing(3) },
  text: { paddingHorizontal: spacing(2), paddingBottom: spacing(2) },
})
