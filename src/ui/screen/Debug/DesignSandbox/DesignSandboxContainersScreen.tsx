/*
 * Shows cards, accordions, badges and skeletons filled with fixed sample data. The cards and
 * accordions are built from the same few rows, CustomerRow, LoadingRow and InsetRowCard, so that
 * one piece of content can be compared in different containers. Nothing is loaded or stored:
 * loading rows stay loading, and the buttons answer with a toast.
 */
import { StyleSheet, Text, View } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { IconButton2026 } from '@/design-system/button/IconButton2026'
import { DSCard } from '@/design-system/card/DSCard'
import { DSMetricBadge } from '@/design-system/card/DSMetricBadge'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { EditIcon } from '@/design-system/icons/icons'
import { DSInfoRow } from '@/design-system/row/DSInfoRow'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { DSAccordion } from '@/design-system/section/DSAccordion'
import { StatusBadge, type StatusBadgeType } from '@/design-system/section/StatusBadge'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import showToast from '@/design-system/toast/showToast'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { DesignSandboxGroup, DesignSandboxPage } from './DesignSandboxPage'

/**
 * Starts the testID of each card and accordion on this page, so a change here renames them all.
 */
const prefix = 'design-sandbox-containers'
/**
 * Builds a press handler for a given name. tapped('Follow up') shows nothing while rendering; the
 * toast "Follow up tapped" appears on the press.
 */
const tapped = (what: string) => () => showToast('success', `${what} tapped`)
/**
 * Each entry is the badge's type, its visible label and its React key at once, so entries must be
 * unique. The type annotation rejects unknown names but does not notice when a type is left out of
 * the list.
 */
const badgeTypes: readonly StatusBadgeType[] = [
  'neutral',
  'positive',
  'negative',
  'info',
  'warning',
  'urgent',
]

/**
 * Rows inside a card or accordion draw a divider by default, and the last one switches it off: the
 * loading card has three rows and asks for dividers on the first two. An accordion's count is a
 * plain number given by hand, so "Payouts" is passed 4 while it holds a single row. Accordions
 * without defaultExpanded are left to start in the component's default state.
 */
export function DesignSandboxContainersScreen() {
  const { background, text } = useSemanticColors()
  // Style arrays built during render because their colour comes from the theme. They are shared by
  // the text of the default and insights cards.
  const heading = [TYPOGRAPHY.headingSemiBold, { color: text.primary }]
  const body = [TYPOGRAPHY.bodyMedium, { color: text.primary }]
  return (
    <DesignSandboxPage>
      <DesignSandboxGroup names={['DSCard']}>
        <DSCard style={styles.rows} testID={`${prefix}-loading-card`}>
          <LoadingRow />
          <LoadingRow />
          <LoadingRow isLast />
        </DSCard>
        <DSCard style={styles.padded} testID={`${prefix}-action-card`}>
          <CustomerRow />
          <DSInfoRow label="Due by" value="May 28, 2026" showDivider={false} />
          <DSButton
            type="secondary"
            size="small"
            label="Label"
            onPress={tapped('Card action')}
            style={styles.cardButton}
          />
        </DSCard>
        <DSCard style={styles.padded} testID={`${prefix}-default-card`}>
          <Text style={heading}>Default</Text>
        </DSCard>
        <DSCard variant="dashed" style={styles.empty} testID={`${prefix}-empty-card`}>
          <Text style={[TYPOGRAPHY.bodyMedium, styles.centred, { color: text.secondary }]}>
            No payments yet
          </Text>
        </DSCard>
        <InsetRowCard testID={`${prefix}-inset-card`} />
        <DSCard style={[styles.padded, styles.insights]} testID={`${prefix}-insights-card`}>
          <View style={styles.paragraph}>
            <Text style={heading}>Insights</Text>
            <Text style={body}>
              Gross volume is up to 12% compared to last Tuesday. 4 new subscribers this morning, and churn
              remains low. No disputes require your attention today.
            </Text>
          </View>
          <DSButton
            type="secondary"
            size="medium"
            label="Follow up"
            onPress={tapped('Follow up')}
            style={styles.atStart}
          />
          <InsetRowCard testID={`${prefix}-insights-inset-card`} />
        </DSCard>
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['DSAccordion']}>
        <View style={[styles.panel, { backgroundColor: background.fill }]}>
          <DSAccordion title="Title" defaultExpanded testID={`${prefix}-accordion-open`}>
            <View style={styles.rows}>
              <CustomerRow />
              <DSInfoRow label="Due by" value="May 28, 2026" showDivider={false} />
            </View>
          </DSAccordion>
          <DSAccordion title="Title" testID={`${prefix}-accordion-closed`}>
            <View style={styles.rows}>
              <CustomerRow isLast />
            </View>
          </DSAccordion>
          <DSAccordion title="Payouts" count={4} testID={`${prefix}-accordion-count`}>
            <View style={styles.rows}>
              <DSInfoRow label="Next payout" value="$1,204.55" showDivider={false} />
            </View>
          </DSAccordion>
          <DSAccordion title="Transactions" defaultExpanded testID={`${prefix}-accordion-loading`}>
            <View style={styles.rows}>
              <LoadingRow />
              <LoadingRow isLast />
            </View>
          </DSAccordion>
        </View>
      </DesignSandboxGroup>

      <DesignSandboxGroup names={['StatusBadge']}>
        <View style={styles.badges}>
          {badgeTypes.map((type) => (
            <StatusBadge key={type} type={type} label={type} />
          ))}
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['DSMetricBadge']}>
        <View style={styles.badges}>
          <DSMetricBadge label="+12.4%" />
          <DSMetricBadge label="−3.1%" tone="negative" />
          <DSMetricBadge label="0.0%" tone="neutral" />
        </View>
      </DesignSandboxGroup>
      <DesignSandboxGroup names={['LumoSkeleton']}>
        <LumoSkeleton variant="offset" width="70%" height={20} />
        <LumoSkeleton variant="offset" width="40%" height={20} shimmer />
      </DesignSandboxGroup>
    </DesignSandboxPage>
  )
}

/**
 * The default value also gives the prop its type, an optional boolean. Pass isLast when no row
 * follows, as in the closed accordion, to drop the divider.
 */
const CustomerRow = ({ isLast = false }) => (
  <DSInfoRow label="Customer" value="Amara Lindqvist" showDivider={!isLast} />
)

/**
 * Holds a row in its loading state, with a label for screen readers, who would otherwise have no
 * text to read. isLast works as in CustomerRow.
 */
const LoadingRow = ({ isLast = false }) => (
  <DSItemRow state="loading" loadingAccessibilityLabel="Loading transactions" showDivider={!isLast} />
)

/**
 * An inset card with an edit button in its second row. It is used both on its own and nested
 * inside the insights card, so the caller supplies the testID to tell the two apart.
 */
function InsetRowCard({ testID }: { testID: string }) {
  // The icon is given the secondary button's text colour by hand, as the button receives it as a
  // finished element.
  const { button } = useSemanticColors()
  return (
    <DSCard variant="inset" style={styles.insetRows} testID={testID}>
      <CustomerRow />
      <DSInfoRow
        label="Due by"
        value="May 28, 2026"
        showDivider={false}
        accessory={
          <IconButton2026
            accessibilityLabel="Edit due date"
            icon={<EditIcon width={16} fill={button.secondary.text.default} />}
            onPress={tapped('Edit due date')}
            style={styles.editButton}
          />
        }
      />
    </DSCard>
  )
}

/**
 * Read while the module loads by the style sheet below, so it has to stay above it.
 */
const { padding, borderRadius } = dsSizes

/**
 * Horizontal-only padding in rows and insetRows leaves the vertical spacing to the rows
 * themselves, whereas padded applies to all four sides. The edit button is set to 36 by 36 around
 * an icon 16 wide. atStart keeps its button from stretching across the card, and badges wraps onto
 * further lines when the row is full.
 */
const styles = StyleSheet.create({
  rows: { paddingHorizontal: padding.spacing6 },
  padded: { padding: padding.spacing6 },
  cardButton: { marginTop: padding.spacing4 },
  empty: { padding: padding.spacing8 },
  centred: { textAlign: 'center' },
  insetRows: { paddingHorizontal: padding.spacing5 },
  insights: { paddingBottom: padding.spacing6 },
  paragraph: { gap: padding.spacing2, marginBottom: padding.spacing5 },
  atStart: { alignSelf: 'flex-start', marginBottom: padding.spacing5 },
  editButton: { width: 36, height: 36 },
  panel: { borderRadius: borderRadius.xsmall, padding: padding.spacing3, gap: padding.spacing3 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: padding.spacing3 },
})
