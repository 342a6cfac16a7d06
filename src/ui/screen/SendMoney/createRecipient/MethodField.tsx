/*
 * Draws the field in which a payout method is chosen for a new recipient. MethodField adds the
 * heading and, if isMissing is set, the alert, while Methods shows a spinner, a message or the
 * options. Neither keeps state: the choice and the outcome of the networks lookup come in as
 * props, and a press on an option only calls onSelect.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import type { CreateRecipientResult } from '@/money-management'
import LumoButton from '@/ui/kit/LumoButton'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { tryAgain } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { MethodDisplay } from '../method/MethodDisplay'
import { createRecipientMessages as messages } from './createRecipientMessages'

export type Method = 'local' | 'wire'

type Props = Pick<
  CreateRecipientResult,
  'country' | 'networksLoading' | 'networksError' | 'onRetryNetworks'
> & {
  merchantCountry: string | null
  methods: readonly Method[]
  /**
   * While undefined, no option is marked, since each one compares its own method with this.
   */
  selected: Method | undefined
  onSelect: (method: Method) => void
  isMissing: boolean
  disabled: boolean
}

export function MethodField({ isMissing, ...props }: Props) {
  const { formatMessage } = useIntl()
  return (
    <View style={styles.field}>
      <LumoText typography="heading.small" color="color.text">
        {formatMessage(messages.method)}
      </LumoText>
      <Methods {...props} />
      {isMissing && (
        <LumoText accessibilityRole="alert" typography="label.small" color="color.text.feedback.critical">
          {formatMessage(messages.methodRequired)}
        </LumoText>
      )}
    </View>
  )
}

function Methods({
  country,
  merchantCountry,
  networksLoading,
  networksError,
  onRetryNetworks,
  methods,
  selected,
  onSelect,
  disabled,
}: Omit<Props, 'isMissing'>) {
  const { formatMessage } = useIntl()
  // Tested first, so that neither an earlier error nor a still empty list shows while a lookup
  // runs.
  if (networksLoading) {
    return (
      <View style={styles.loading}>
        <LumoSpinner />
      </View>
    )
  }
  // An error outranks an empty list: with both, the text is methodsError and the lookup can be
  // repeated. An empty list without an error shows noMethods and no button.
  if (networksError || methods.length === 0) {
    return (
      <>
        <LumoText accessibilityLiveRegion="polite" typography="body.medium" color="color.text.subdued">
          {formatMessage(networksError ? messages.methodsError : messages.noMethods)}
        </LumoText>
        {networksError && (
          <LumoButton
            type="secondary"
            size="medium"
            label={formatMessage(tryAgain)}
            onPress={() => void onRetryNetworks()}
          />
        )}
      </>
    )
  }
  return (
    <View>
      {methods.map((method) => (
        <MethodDisplay
          key={method}
          network={method}
          merchantCountry={merchantCountry ?? undefined}
          recipientCountry={country}
          selected={method === selected}
          disabled={disabled}
          onPress={() => onSelect(method)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: spacing(1.5) },
  loading: { alignItems: 'center', paddingVertical: spacing(2) },
})
