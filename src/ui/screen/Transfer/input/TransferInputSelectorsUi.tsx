/*
 * Builds the "From" and "To" cards and hands them down through a context, so that an input step
 * can place them without knowing about accounts. A press on a card presents its bottom sheet, and
 * the choice made there leaves through `onSourceChange` or `onDestinationChange`. The selection
 * itself is not state of this component: it comes in as ids, which are looked up in the lists. The
 * sheets are siblings of the step, not part of it, so they stay mounted when the step changes.
 */
import { createContext, type ReactNode, useContext, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import type { TransferSelectorResult } from '@/money-management/transfer/input/TransferDualSourceSelectorHeadless'
import type { LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { SelectBottomSheet } from '@/ui/kit/SelectBottomSheet'
import { SelectCard } from '@/ui/kit/SelectCard'
import { useIntl } from '@wisp/intl'
import { describeEndpoint, toSelectGroups } from './endpointTexts'
import { transferInputMessages as messages } from './transferInputMessages'

/**
 * The default of null makes `SelectorCards` render nothing outside of the provider.
 */
const SelectorCardsContext = createContext<ReactNode>(null)

/** The "From" and "To" cards. Each input step places them among its fields. */
export const SelectorCards = () => useContext(SelectorCardsContext)

type Props = TransferSelectorResult & {
  defaultCurrency: string
  /** The input step. A choice can replace it while the sheet with the accounts still closes. */
  children: ReactNode
}

export function TransferInputSelectorsUi({
  sources,
  destinations,
  selectedSource,
  selectedDestination,
  sourceCallout,
  destinationCallout,
  disableDestination,
  onSourceChange,
  onDestinationChange,
  defaultCurrency,
  children,
}: Props) {
  const intl = useIntl()
  const sourceSheet = useRef<LumoBottomSheetHandle>(null)
  const destinationSheet = useRef<LumoBottomSheetHandle>(null)
  // An id that is not in the list gives undefined, and the card then asks for an account as if
  // none had been chosen.
  const source = sources.find(({ id }) => id === selectedSource)
  const destination = destinations.find(({ id }) => id === selectedDestination)
  const from = intl.formatMessage(messages.from)
  const to = intl.formatMessage(messages.to)
  const selectAccount = intl.formatMessage(messages.selectAccount)

  // The prompt is the title of the source card but the subtitle of the destination card. A chosen
  // account replaces either with what `describeEndpoint` returns.
  const cards = (
    <View style={styles.cards}>
      <SelectCard
        testID="transfer-from"
        label={from}
        {...(source ? describeEndpoint(intl, source) : { title: selectAccount })}
        callout={sourceCallout?.message}
        onPress={() => sourceSheet.current?.present()}
      />
      <SelectCard
        testID="transfer-to"
        label={to}
        {...(destination ? describeEndpoint(intl, destination) : { subtitle: selectAccount })}
        callout={destinationCallout?.message}
        disabled={disableDestination}
        onPress={() => destinationSheet.current?.present()}
      />
    </View>
  )
  // The empty text of the destination sheet depends on the source: without one it asks to select
  // an account, and with one it says that no destination is available.
  return (
    <>
      <SelectorCardsContext value={cards}>{children}</SelectorCardsContext>
      <SelectBottomSheet
        ref={sourceSheet}
        title={from}
        groups={toSelectGroups(intl, sources, defaultCurrency)}
        selectedId={selectedSource}
        onSelect={onSourceChange}
        emptyStateText={intl.formatMessage(messages.noSources)}
      />
      <SelectBottomSheet
        ref={destinationSheet}
        title={to}
        groups={toSelectGroups(intl, destinations, defaultCurrency)}
        selectedId={selectedDestination}
        onSelect={onDestinationChange}
        emptyStateText={source ? intl.formatMessage(messages.noDestinations) : selectAccount}
      />
    </>
  )
}

const styles = StyleSheet.create({ cards: { gap: spacing(3) } })
