/*
 * Shows where the money comes from and where it goes, as two labelled rows in one review card.
 * Both rows are drawn by `AccountRow`, which picks the texts by the type of the account.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import type { TransferEndpoint } from '@/money-management'
import { IconWell } from '@/ui/kit/select/IconWell'
import { AccountIcon } from '@/ui/money/AccountIcon'
import { useIntl } from '@wisp/intl'
import { ReviewCard, ReviewLabel } from './ReviewCard'
import { reviewMessages as messages } from './reviewMessages'

type Props = { source: TransferEndpoint; destination: TransferEndpoint }

export function FromToCard({ source, destination }: Props) {
  const intl = useIntl()
  return (
    <ReviewCard>
      <ReviewLabel text={intl.formatMessage(messages.from)} />
      <AccountRow method={source} />
      <View style={styles.gap} />
      <ReviewLabel text={intl.formatMessage(messages.to)} />
      <AccountRow method={destination} />
    </ReviewCard>
  )
}

export function AccountRow({ method }: { method: TransferEndpoint }) {
  const { type, title, subtitle, currency } = method
  const isBank = type === 'bank-account'
  // A bank account shows its title over its subtitle. Another account shows its subtitle over the
  // currency code, so a subtitle "Payments" with "usd" reads "Payments" and "USD". Without a
  // subtitle the title steps in, and without either a dash.
  const name = isBank ? title : subtitle || title
  const detail = isBank ? subtitle : currency.toUpperCase()
  // The type without an icon gets no well, which would be empty. `detail` is tested with a ternary
  // because `detail && …` could leave an empty string directly in a `View`, where React Native
  // allows no text.
  return (
    <View style={styles.row}>
      {type !== 'v1.refunds-and-disputes' && (
        <IconWell>
          <AccountIcon type={type} currency={currency} />
        </IconWell>
      )}
      <View style={styles.texts}>
        <LumoText typography="body.large.emphasized" color="color.text">
          {name || '—'}
        </LumoText>
        {detail ? (
          <LumoText typography="label.medium" color="color.text.subdued">
            {detail}
          </LumoText>
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5) },
  texts: { flex: 1, gap: spacing(0.25) },
  gap: { height: spacing(0.5) },
})
