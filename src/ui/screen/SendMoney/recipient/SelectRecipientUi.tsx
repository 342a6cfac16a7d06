/*
 * Draws the recipient step around the headless result: the search box, the button to create
 * someone, and the results below. The typed text lives here, above the loading and error states,
 * and an effect hands it to `onSearch` whenever either of them changes. Two further hooks react to
 * navigation: one loads again when the step regains focus, the other leaves an empty list for the
 * create step.
 */
import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { AddCircleIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useRefetchSelectRecipientQueries } from '@/money-management'
import { ContentScrollView } from '@/ui/flow/ContentScrollView'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { SearchBox } from '@/ui/kit/SearchBox'
import { useLatest } from '@/utils/useLatest'
import { useIntl } from '@wisp/intl'
import { RecipientResults, type SelectRecipientUiProps } from './RecipientResults'
import { selectRecipientMessages as messages } from './selectRecipientMessages'

export function SelectRecipientUi(props: SelectRecipientUiProps) {
  const { formatMessage } = useIntl()
  const [text, setText] = useState('')
  // Missing while there is no `search`. Once it arrives, the effect below runs again with the text
  // typed so far.
  const onSearch = props.search?.onSearch
  // An effect, so that text typed while the list could not be loaded is searched as well.
  useEffect(() => onSearch?.(text), [onSearch, text])
  useRefetchOnReturn(props.search?.searchAgain)
  useForwardWithoutRecipients(props)

  // Stands below the hooks, because React needs them to run in the same order on every render.
  if (props.status === 'loading') {
    return (
      <ContentScrollView
        navigationOptions={{ onClose: props.onClose }}
        contentContainerStyle={styles.loading}
      >
        <LumoSpinner />
      </ContentScrollView>
    )
  }
  // The create button passes on the query of the search, not the `text` held here, and is disabled
  // while a recipient is being checked.
  return (
    <ContentScrollView
      navigationOptions={{ title: formatMessage(messages.title), onClose: props.onClose }}
      header={
        <View style={styles.header}>
          <SearchBox
            isPill
            inputMode="email"
            autoCapitalize="none"
            accessibilityLabel={formatMessage(messages.searchLabel)}
            placeholder={formatMessage(messages.searchPlaceholder)}
            value={text}
            onChangeText={setText}
          />
          {props.search?.error ? (
            <LumoText accessibilityRole="alert" typography="body.small" color="color.text.feedback.critical">
              {formatMessage(messages.searchError)}
            </LumoText>
          ) : null}
          {props.recipientCreationEnabled && (
            <LumoButton
              type="secondary"
              size="large"
              icon={AddCircleIcon}
              labelNumberOfLines={2}
              label={formatMessage(messages.createNew)}
              enabled={props.pendingRecipientId === null}
              onPress={() => props.onAddRecipient(props.search?.query ?? '')}
            />
          )}
        </View>
      }
      contentContainerStyle={styles.content}
    >
      <RecipientResults {...props} />
    </ContentScrollView>
  )
}

/** Someone may have been added meanwhile. If an earlier search still did not find them, they would be added again. */
function useRefetchOnReturn(searchAgain: (() => void) | undefined): void {
  const refetch = useRefetchSelectRecipientQueries()
  // It is missing while the list loads, and its arrival is no return.
  const latestSearchAgain = useLatest(searchAgain)
  // Tells the first focus from a return. On the first, the list is being loaded anyway.
  const wasFocused = useRef(false)
  useFocusEffect(
    useCallback(() => {
      // The effect also runs again if its callback changes while the step has focus, which would
      // pass for a return. This is why `searchAgain` is read through a ref and kept out of the
      // dependencies.
      if (wasFocused.current) {
        void refetch()
        latestSearchAgain.current?.()
      }
      wasFocused.current = true
    }, [refetch, latestSearchAgain]),
  )
}

/** Before anything is painted, so that the empty list does not flash. */
function useForwardWithoutRecipients({
  recipientCreationEnabled,
  hasNoInitialRecipients,
  onNoRecipient,
}: SelectRecipientUiProps): void {
  // After a reload the list lies beneath a later step, which `onNoRecipient` would replace.
  const shouldForward = useIsFocused() && recipientCreationEnabled && hasNoInitialRecipients
  // The screen passes a new `onNoRecipient` on each render, so the effect runs often. This ref
  // keeps it to one call for as long as the component is mounted.
  const isForwarded = useRef(false)
  useLayoutEffect(() => {
    if (!shouldForward || isForwarded.current) return
    // Set before the call, so that a render caused by the navigation cannot start a second one.
    isForwarded.current = true
    onNoRecipient()
  }, [shouldForward, onNoRecipient])
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center', justifyContent: 'center' },
  header: {
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingTop: spacing(2),
    paddingBottom: spacing(2),
  },
  content: { paddingHorizontal: spacing(2), paddingBottom: spacing(4), gap: spacing(2) },
})
