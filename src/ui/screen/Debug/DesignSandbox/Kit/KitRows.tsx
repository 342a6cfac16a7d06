/*
 * Shows the kit's row components with sample payments and payouts, from ready-made list items to
 * rows composed of small parts, followed by a timeline and the pieces found around lists. Two
 * components are named ListItem, so the composable one is imported as ComposableItem. The samples
 * are constants and the press handlers do nothing, so the page looks the same on every render.
 */
import { StyleSheet, View } from 'react-native'
import { BankIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import {
  ListItem as ComposableItem,
  ListItemAdditionalContent,
  ListItemContent,
  ListItemContentContainer,
  ListItemDivider,
  ListItemText,
} from '@/ui/kit/composable/ListItem'
import { EmptyState } from '@/ui/kit/EmptyState'
import { GenericRow } from '@/ui/kit/GenericRow'
import { ListItem } from '@/ui/kit/ListItem'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { RowGroup } from '@/ui/kit/RowGroup'
import { RowItem, RowItemSubtitle } from '@/ui/kit/RowItem'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { Timeline } from '@/ui/kit/Timeline'
import { ViewAll } from '@/ui/kit/ViewAll'
import { SampleGlyph } from './SampleGlyph'

/**
 * Passing a handler, even an empty one, lets a row show its pressable form. Rows without it, such
 * as the "Dispute" one, show the other form.
 */
const ignore = () => undefined

/**
 * Shared by the four ListItem samples, which spread it first and then override single props. The
 * order matters: in JSX a later prop wins, so badge={null} removes this badge and the 'Failed'
 * badge replaces it. Placed before the spread, those props would be overwritten.
 */
const payout = {
  primaryText: '€2,480.00',
  secondaryText: 'Payout to Banco Norte •••• 4417',
  tertiaryText: 'Expected on 29 December',
  badge: { label: 'In transit', type: 'info' },
  copyValue: 'po_1',
  onPress: ignore,
} as const

/**
 * Ordered from the newest event to the oldest, so the expected completion comes first. Only the
 * middle event has a description, which shows entries with and without one in a single timeline.
 */
const events = [
  { id: '3', title: 'Payout expected to complete', timestamp: '29 Dec' },
  { id: '2', title: 'Payout in transit', description: 'Banks are closed on Sunday', timestamp: '27 Dec' },
  { id: '1', title: 'Payout initiated', timestamp: '26 Dec' },
]

export function KitRows() {
  // The second Timeline gets a number of loading rows instead of items, to show its placeholder
  // state. In the same way ViewAll appears once without a total and once with totalCount.
  return (
    <LumoScrollView contentContainerStyle={styles.page}>
      <SectionTitle title="ListItem, classic and 2026" onPress={ignore} />
      <ListItem {...payout} />
      <ListItem {...payout} hideDivider truncateText badge={null} />
      <ListItem {...payout} variant="2026" showDivider />
      <ListItem {...payout} variant="2026" badge={{ label: 'Failed', type: 'negative' }} />

      <SectionTitle title="Composable ListItem" />
      <ComposableItem onPress={ignore} style={styles.inset}>
        <ListItemContentContainer>
          <ListItemAdditionalContent>
            <SampleGlyph icon={BankIcon} />
          </ListItemAdditionalContent>
          <ListItemContent>
            <ListItemText>Harbour Coffee Roasters</ListItemText>
            <ListItemText variant="tertiary">Today, 09:41</ListItemText>
          </ListItemContent>
          <ListItemAdditionalContent>
            <ListItemText trailing>€64.20</ListItemText>
            <Badge variant="warning">
              <BadgeText>Pending</BadgeText>
            </Badge>
          </ListItemAdditionalContent>
        </ListItemContentContainer>
      </ComposableItem>
      <ListItemDivider />

      <SectionTitle title="GenericRow" />
      <GenericRow
        title="Starter plan"
        titleBadge={{ label: 'Default', type: 'neutral' }}
        subtitle1="Billed monthly"
        lastSubtitle="3 active subscriptions"
        detail="€29.00"
        onPress={ignore}
      />
      <GenericRow title="Dispute" detail="Fraudulent" badge={{ label: 'Urgent', type: 'urgent' }} />

      <SectionTitle title="RowGroup" />
      <RowGroup style={styles.group}>
        <RowItem
          title="Payout ID"
          subtitle={<RowItemSubtitle text="po_1Q8tKb2eZ" />}
          copyToClipboardText="po_1Q8tKb2eZ"
        />
        <RowItem
          title="Trace ID"
          subtitle={<RowItemSubtitle text="042000013" />}
          tooltipText="Give this number to your bank when a payout has not arrived."
          copyToClipboardText="042000013"
        />
      </RowGroup>

      <SectionTitle title="Timeline" />
      <View style={styles.group}>
        <Timeline items={events} />
      </View>
      <View style={styles.group}>
        <Timeline numLoadingStateRows={2} />
      </View>

      <SectionTitle title="Around lists" />
      <View style={styles.group}>
        <EmptyState text="No payouts yet" />
        <ViewAll variant="2026" onPress={ignore} />
      </View>
      <ViewAll totalCount={1284} onPress={ignore} />
    </LumoScrollView>
  )
}

/**
 * The page has no side padding, so rows reach the screen's edges. Samples that need distance from
 * the edge bring it themselves, through inset for the composable item and group for the rest.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: spacing(4) },
  inset: { paddingHorizontal: spacing(2) },
  group: { margin: spacing(2) },
})
