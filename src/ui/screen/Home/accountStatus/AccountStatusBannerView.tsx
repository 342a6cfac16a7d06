/*
 * Turns a banner into the props of the classic notice. Heading, action and dismissal are spread in
 * only when the banner has them, so the notice otherwise does not receive those props at all.
 */
import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { InfoIcon, WarningIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { LumoNotice, type LumoNoticeType } from '@/ui/detail/LumoNotice'
import type { StatusBanner } from './useAccountStatusBanner'

type Props = { banner: StatusBanner; onDismiss: () => void; onCtaPress: () => void }

/**
 * Types passed on unchanged. Another one, such as `brand_new`, finds no match and becomes
 * `default` with the info icon, while `caution` and `critical` get the warning icon.
 */
const noticeTypes: readonly LumoNoticeType[] = ['success', 'caution', 'critical']

export function AccountStatusBannerView({ banner, onDismiss, onCtaPress }: Props) {
  const { type, title, description, button, dismissible } = banner
  return (
    <Surface style={styles.block}>
      <LumoNotice
        icon={type === 'caution' || type === 'critical' ? WarningIcon : InfoIcon}
        // The server may send types that the app does not know yet.
        type={noticeTypes.find((known) => known === type) ?? 'default'}
        {...(title && { heading: title })}
        messageText={description}
        {...(button && { action: { label: button.text, size: 'small', handlePress: onCtaPress } })}
        {...(dismissible && { onDismiss })}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({ block: { width: '100%', paddingHorizontal: spacing(2) } })
