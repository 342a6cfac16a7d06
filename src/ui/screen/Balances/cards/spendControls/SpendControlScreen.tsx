/*
 * Shows a card's spending limits and category rules on a page with two tabs, for reading only. The
 * route gives the card id, the headless component loads that card, and the UI shows a spinner, an
 * error with a retry, or the page. The loaded card is handed down to the header and to the content
 * of the chosen tab, which derive what they show from it. The tab is the only state kept here.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { formatLast4 } from '@/intl/displayFormatters'
import { formatServerValue } from '@/intl/formatServerValue'
import {
  CardDetailsHeadless,
  type CardDetailsHeadlessResult,
  type CardDetailsRecord,
  formatCategory,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useRouteParams } from '@/navigation/useRouteParams'
import { useSession } from '@/session/records/useSession'
import { Badge, BadgeText } from '@/ui/kit/composable/Badge'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SegmentedControl } from '@/ui/kit/SegmentedControl'
import { lookUp } from '@/utils/lookUp'
import { useIntl } from '@wisp/intl'
import { statusBadgeType } from '../cardStatus'
import { getCardArtVariant } from '../preview/cardArt'
import { CardPreview } from '../preview/CardPreview'
import { CardSpendUtilization } from './CardSpendUtilization'
import { getCategoryRows } from './categoryRows'
import { getLimitsCurrency } from './limitUsage'
import { spendControlMessages as messages, spendControlStatusMessages } from './spendControlMessages'

export function SpendControlScreen() {
  // A missing id becomes an empty string, so the component below always receives a string.
  const { cardId = '' } = useRouteParams('/balances/cards/[cardId]/spend-control')
  // The key mounts the page anew for another card, so the chosen tab doesn't carry over from the
  // last one.
  return <SpendControl key={cardId} cardId={cardId} />
}

type CardProps = { card: CardDetailsRecord }

/** The card's limits and categories, to read. They are edited in the 2026 look. */
function SpendControlUi({ cardDetails: { isLoading, error, card }, refetch }: CardDetailsHeadlessResult) {
  const intl = useIntl()
  const [tab, setTab] = useState<'amount' | 'categories'>('amount')
  // Checked before the card, so that a card still on its way isn't taken for an error.
  if (isLoading)
    return (
      <Surface fill>
        <LumoSpinner testID="spend-control-loading-spinner" style={styles.spinner} />
      </Surface>
    )
  // A missing card is treated as an error even when none was reported. Past this point the card is
  // known to be there. The retry swallows a rejection, which would otherwise go unhandled.
  if (error || !card)
    return (
      <Surface fill>
        <MessageScreen
          type="error"
          title={intl.formatMessage(messages.errorTitle)}
          onActionPressed={() => void refetch().catch(() => {})}
        />
      </Surface>
    )
  // Only the chosen tab's content is mounted, so switching tabs unmounts the other.
  return (
    <Surface fill testID="spend-control-screen">
      <LumoScrollView contentContainerStyle={styles.page}>
        <CardHeader card={card} />
        <LumoText typography="body.medium" color="color.text">
          {intl.formatMessage(messages.description)}
        </LumoText>
        <SegmentedControl
          options={[
            { key: 'amount', label: intl.formatMessage(messages.amountTab) },
            { key: 'categories', label: intl.formatMessage(messages.categoriesTab) },
          ]}
          selectedKey={tab}
          onSelect={setTab}
        />
        {tab === 'amount' ? <AmountTabContent card={card} /> : <CategoriesTabContent card={card} />}
      </LumoScrollView>
    </Surface>
  )
}

/**
 * Names the card and shows its picture, with the status badge laid over a corner.
 */
function CardHeader({ card }: CardProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { stackRow } = useRowStacking()
  // May be undefined, as the session, its address and the country are read optionally. It is used
  // only to choose the card art.
  const country = useSession().sessionInfo?.account.address?.country
  const { brand, type, status, nickname, cardholder, last4 } = card
  // Side by side, the names take the width left by the art. When stacked, that flex would act on
  // the height instead, so the style is dropped. An empty nickname falls back to the cardholder's
  // name, which is why the choice uses || and not ??.
  return (
    <View
      testID="spend-control-card-header"
      style={[
        styles.header,
        stackRow && styles.stacked,
        {
          backgroundColor: wispColor('color.brand.25', isDark),
          borderColor: wispColor('color.border', isDark),
        },
      ]}
    >
      <View style={stackRow ? undefined : styles.names}>
        <LumoText typography="body.large.emphasized" color="color.text">
          {nickname || cardholder.name}
        </LumoText>
        <LumoText typography="body.medium" color="color.text.subdued" style={tabularFigures}>
          {formatLast4(last4)}
        </LumoText>
      </View>
      <View style={styles.art}>
        <CardPreview brand={brand} type={type} status={status} variant={getCardArtVariant(card, country)} />
        <Badge
          testID="spend-control-status-badge"
          variant={lookUp(statusBadgeType, status)}
          style={styles.status}
        >
          <BadgeText>{formatServerValue(intl, spendControlStatusMessages, status)}</BadgeText>
        </Badge>
      </View>
    </View>
  )
}

/**
 * One block for each limit, or a dashed box with a message when there are none.
 */
export function AmountTabContent({ card }: CardProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { authorizationControls, spendUtilization } = card
  // Missing controls and an empty list lead to the same message.
  const limits = authorizationControls?.spendingLimits ?? []
  if (limits.length === 0)
    return (
      <View
        testID="spend-control-empty"
        style={[
          styles.empty,
          {
            backgroundColor: wispColor('color.background.offset', isDark),
            borderColor: wispColor('color.border', isDark),
          },
        ]}
      >
        <LumoText typography="body.medium" color="color.text.subdued" style={styles.centred}>
          {intl.formatMessage(messages.noSpendingLimits)}
        </LumoText>
      </View>
    )
  // The same records go to each block, and the interval tells it which limit to show. It is also
  // the key, so intervals must be unique within the list. One currency, worked out from the card,
  // serves all the limits.
  return (
    <View testID="spend-control-limits" style={styles.column}>
      {limits.map(({ interval }) => (
        <CardSpendUtilization
          key={interval}
          spendUtilization={spendUtilization}
          authorizationControls={authorizationControls}
          selector={interval}
          currency={getLimitsCurrency(card)}
        />
      ))}
    </View>
  )
}

/**
 * Shows the rules as rows, each allowed or blocked, without the cap on their number that the list
 * in NewCardCategoryControls has.
 */
export function CategoriesTabContent({ card: { authorizationControls } }: CardProps) {
  const intl = useIntl()
  // No rows means that no category is singled out; a single allowed row for all categories then
  // says so, instead of leaving the tab blank.
  const rows = getCategoryRows(authorizationControls)
  return (
    <View testID="spend-control-categories" style={styles.column}>
      {rows.length === 0 && (
        <CategoryRow isAllowed>{intl.formatMessage(messages.allSpendingCategories)}</CategoryRow>
      )}
      {rows.map(({ name, isAllowed }) => (
        <CategoryRow key={name} isAllowed={isAllowed}>
          {formatCategory(intl, name)}
        </CategoryRow>
      ))}
    </View>
  )
}

/**
 * The caller passes the text ready to show, since the row for all categories has a message and no
 * category name to format.
 */
function CategoryRow({ isAllowed, children }: { isAllowed: boolean; children: ReactNode }) {
  const intl = useIntl()
  return (
    <View style={styles.category}>
      <LumoText typography="body.medium" color="color.text" style={styles.label}>
        {children}
      </LumoText>
      <Badge variant={isAllowed ? 'positive' : 'negative'}>
        <BadgeText>{intl.formatMessage(isAllowed ? messages.allow : messages.blocked)}</BadgeText>
      </Badge>
    </View>
  )
}

/**
 * Defined below SpendControlScreen, which is fine because that function reads it only when it
 * renders, after the module has loaded.
 */
const SpendControl = attach(CardDetailsHeadless, SpendControlUi, {
  uuid: '00862CXJ',
  project: 'plinthar',
  component: 'SpendControl',
  headlessComponent: 'CardDetailsHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
})

/**
 * The negative offsets push the badge slightly past the top right corner of the art. The names may
 * shrink to nothing, so a long one wraps instead of pushing the art aside, and the shrinking label
 * does the same for the category badges.
 */
const styles = StyleSheet.create({
  spinner: { flex: 1, alignSelf: 'center' },
  page: { gap: spacing(2.5), padding: spacing(2) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(2),
    padding: spacing(2),
    borderWidth: 1,
    borderRadius: spacing(1),
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  names: { flex: 1, minWidth: 0 },
  art: { width: 132 },
  status: { position: 'absolute', top: -spacing(0.75), right: -spacing(0.75) },
  column: { gap: spacing(1.5) },
  empty: {
    minHeight: 96,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing(2),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: spacing(1),
  },
  centred: { textAlign: 'center' },
  category: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1),
    paddingVertical: spacing(0.5),
  },
  label: { flexShrink: 1 },
})
