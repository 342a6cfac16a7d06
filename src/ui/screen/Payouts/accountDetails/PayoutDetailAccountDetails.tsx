/*
 * Shows a payout's destination in a card that expands on a press. The headless component supplies
 * the result, attach joins it to the UI part, and that part reports its status and renders the
 * card once there is a destination. The card holds the open state twice: as React state, which
 * mounts the rows, and as a shared value from 0 to 1, which drives the animations here and in the
 * header. Both must change together in toggle.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { spacing } from '@/design-system/theme/spacing'
import { MOTION } from '@/design-system/tokens2026/motion'
import { type PayoutAccountDetailsResult, PayoutDetailAccountDetailsHeadless } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import type { PayoutAccountDestination } from '@/money-management/payouts/detail/accountDestination'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { RowGroup } from '@/ui/kit/RowGroup'
import { useIntl } from '@wisp/intl'
import { sectionOptions, useReportSection } from '../detail/payoutDetailSections'
import { accountDetailsMessages as messages } from './accountDetailsMessages'
import { DestinationRows } from './DestinationRows'
import { getDestinationIcon } from './getDestinationIcon'
import { type DestinationFlags, SectionHeader } from './SectionHeader'

function PayoutDetailAccountDetailsUi({
  status,
  accountDestination,
  destinationDescription,
  isInstantEligible,
  isErrored,
  isBlocklisted,
}: PayoutAccountDetailsResult) {
  // Reported before the early return, so the status still gets through when there is no
  // destination to show, and the hook runs on each render as React requires.
  useReportSection('accountDetails', status)
  if (!accountDestination) return null
  return (
    <ExpandableAccountSection
      destination={accountDestination}
      description={destinationDescription ?? ''}
      isInstantEligible={isInstantEligible}
      isErrored={isErrored}
      isBlocklisted={isBlocklisted}
    />
  )
}

type SectionProps = DestinationFlags & { destination: PayoutAccountDestination; description: string }

/**
 * The rest object carries the description and the three flags straight to SectionHeader, so a new
 * flag in DestinationFlags gets there without a change here.
 */
function ExpandableAccountSection({ destination, ...header }: SectionProps) {
  const intl = useIntl()
  const [expanded, setExpanded] = useState(false)
  const progress = useSharedValue(0)
  const fade = useAnimatedStyle(() => ({ opacity: progress.get() }))
  // Opening fades the rows in while the chevron turns. Closing unmounts the rows at once, so only
  // the chevron is seen animating back to 0.
  function toggle() {
    progress.set(withTiming(expanded ? 0 : 1, MOTION.standard))
    setExpanded(!expanded)
  }
  return (
    <RowGroup testID="payout-account-details-section" hideDividers>
      <SectionHeader
        {...header}
        DestinationIcon={getDestinationIcon(destination)}
        label={intl.formatMessage(messages.title)}
        expanded={expanded}
        expandProgress={progress}
        onPress={toggle}
      />
      {expanded && (
        <Animated.View style={fade}>
          <HorizontalDivider style={styles.divider} />
          <DestinationRows destination={destination} />
        </Animated.View>
      )}
    </RowGroup>
  )
}

/** Where the payout went, in a card that expands to the account's particulars. */
export const PayoutDetailAccountDetails = attach(
  PayoutDetailAccountDetailsHeadless,
  PayoutDetailAccountDetailsUi,
  {
    ...sectionOptions('accountDetails', messages.unexpectedError),
    uuid: '00EFFW7R',
    component: 'PayoutDetailAccountDetails',
    headlessComponent: 'PayoutDetailAccountDetailsHeadless',
  },
)

const styles = StyleSheet.create({ divider: { marginHorizontal: spacing(1.5) } })
