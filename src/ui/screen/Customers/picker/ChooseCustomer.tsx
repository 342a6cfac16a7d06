/*
 * Offers a searchable list of customers with an "Add customer" row above it. The typed text is
 * debounced and given to `usePickerCustomers`, whose result supplies the rows, the paging and the
 * loading, error and empty states. A picked row goes to `onCustomerSelected` when there is one.
 * Adding a customer instead leaves through `customerFlowState`, which the create form reads when
 * it mounts and in which it can leave the new customer as a pending selection.
 */
import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { PersonIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { customerFlowState } from '@/navigation/customerFlowState'
import type { Href } from '@/navigation/href'
import { router } from '@/navigation/router'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { FetchingMoreIndicator } from '@/ui/kit/FetchingMoreIndicator'
import { useFilledScreen } from '@/ui/kit/list/useFilledScreen'
import { useNextPage } from '@/ui/kit/list/useNextPage'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoSectionList from '@/ui/kit/LumoSectionList'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SearchBox } from '@/ui/kit/SearchBox'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { useDebouncedText } from '@/utils/useDebouncedText'
import { useIntl } from '@wisp/intl'
import { pickerMessages as messages } from './pickerMessages'
import { ChooseCustomerItem, ListAddItem, type PickedCustomer } from './pickerRows'
import { usePickerCustomers } from './usePickerCustomers'

export type ChooseCustomerProps = {
  /**
   * Without it, a pick goes into the payment flow and closes the picker. With it, the screen should also call
   * `consumePendingCustomerSelection` on focus, to receive a customer created through "Add customer".
   */
  onCustomerSelected?: (customer: PickedCustomer) => void
  includeGuestCustomers?: boolean
  originRoute?: Href
}

const searchDelayMs = 400

/** The body of every screen that asks for one customer. */
export function ChooseCustomer({
  onCustomerSelected,
  includeGuestCustomers = false,
  originRoute,
}: ChooseCustomerProps) {
  const intl = useIntl()
  const [text, setText] = useState('')
  // The search box shows `text` at once, while the rows follow this delayed copy, so that not
  // every keystroke starts a search.
  const settledText = useDebouncedText(text, searchDelayMs)
  const source = usePickerCustomers(settledText, includeGuestCustomers)
  const { customers, data, loading, error, refetch, fetchingMore, emptyState } = source
  const { onEndReached, failureFooter } = useNextPage(source)
  // After an error the hook gets no `onEndReached`, so it cannot go on requesting pages by itself;
  // the list below still has the callback for scrolling.
  useFilledScreen({
    rowCount: customers.length,
    search: settledText,
    loaded: loading ? undefined : data?.length,
    onEndReached: error ? undefined : onEndReached,
  })

  // A selection left by an earlier flow must be gone before the screen's focus effect takes it for a pick.
  useLayoutEffect(() => void customerFlowState.consumePendingCustomerSelection(), [])

  // The reset comes first, as it would otherwise undo the values set after it, and all of them
  // must be in place before the push, because the form takes them over on mounting. The created
  // customer is left as a pending selection only if both flags are true, so without
  // `onCustomerSelected` none is left.
  const addCustomer = () => {
    customerFlowState.reset()
    customerFlowState.setIsNestedFlow(true)
    customerFlowState.setShouldReturnCreatedCustomer(onCustomerSelected !== undefined)
    // The caller's route wins, then the one in the payment store; the customers tab is the last
    // resort.
    customerFlowState.setOriginRoute(
      originRoute ?? createPaymentStore.getOriginRoute() ?? '/(signedIn)/(merchant_root)/(root)/customers',
    )
    router.push('/(signedIn)/(merchant_root)/customerForm')
  }

  // The error sits in the header above the add row, so a customer can still be added when loading
  // has failed. It is hidden during a retry. The loading screen appears only when there are no
  // rows, so rows already present stay in view while more are loading.
  return (
    <Surface fill>
      <View style={styles.search}>
        <SearchBox
          value={text}
          onChangeText={setText}
          placeholder={intl.formatMessage(messages.searchPlaceholder)}
        />
      </View>
      <LumoSectionList
        sections={[{ data: customers }]}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ChooseCustomerItem {...item} onSelect={onCustomerSelected} />}
        onEndReachedThreshold={0.75}
        onEndReached={onEndReached}
        ListHeaderComponent={
          <>
            {error && !loading ? (
              <MessageScreen
                type="error"
                title={intl.formatMessage(messages.errorTitle)}
                subtitle={intl.formatMessage(messages.errorSubtitle)}
                onActionPressed={() => void refetch()}
              />
            ) : null}
            <ListAddItem text={intl.formatMessage(messages.addCustomer)} onPress={addCustomer} />
          </>
        }
        ListFooterComponent={
          <>
            {fetchingMore ? <FetchingMoreIndicator /> : failureFooter}
            {loading && customers.length === 0 && <LoadingScreen />}
            {!loading && emptyState && (
              <EmptyComponent
                icon={PersonIcon}
                title={intl.formatMessage(messages.emptyStateHeading)}
                subtitle={intl.formatMessage(messages.emptyStateMessage)}
                testID="choose-customer-empty-state"
              />
            )}
          </>
        }
      />
    </Surface>
  )
}

const styles = StyleSheet.create({ search: { paddingHorizontal: spacing(2), paddingVertical: spacing(1) } })
