/*
 * Lays out one classic row: a logo, the merchant above the date and badge, and the amount at the
 * end. The texts arrive formatted, and null means that one is still loading. Loadable then puts a
 * skeleton in place of that text alone, so a row can fill in piece by piece.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { spacing } from '@/design-system/theme/spacing'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { Badge, BadgeText, type BadgeVariant } from '@/ui/kit/composable/Badge'
import {
  ListItem,
  ListItemContent,
  ListItemContentContainer,
  ListItemText,
} from '@/ui/kit/composable/ListItem'
import { MerchantLogo } from './MerchantLogo'

/** Null while it loads. */
type RowText = string | null

type ActivityRowProps = {
  /**
   * Says nothing about loading: the logo's skeleton depends on a null merchant, and a missing logo
   * gives an icon.
   */
  logo: string | null | undefined
  merchant: RowText
  date: RowText
  amount: RowText
  /**
   * Drawn together with the date, so it stays hidden while the date loads even if the status is
   * known.
   */
  badge?: { text: string; variant: BadgeVariant | undefined }
  /**
   * Left undefined by callers for a row that cannot be opened.
   */
  onPress?: () => void
}

/** The classic row for a card's transaction or dispute. Its side insets come from the container. */
export function ActivityRow({ logo, merchant, date, amount, badge, onPress }: ActivityRowProps) {
  return (
    <ListItem onPress={onPress} style={styles.row}>
      <MerchantLogo logo={logo} isLoading={merchant === null} />
      <ListItemContentContainer style={styles.texts}>
        <ListItemContent style={(merchant === null || date === null) && styles.loading}>
          <Loadable text={merchant} width={100} height={20}>
            <ListItemText>{merchant}</ListItemText>
          </Loadable>
          <Loadable text={date} width={120} height={16}>
            <View style={styles.details}>
              <ListItemText variant="tertiary" trailing style={styles.date}>
                {date}
              </ListItemText>
              {badge && (
                <Badge variant={badge.variant}>
                  <BadgeText>{badge.text}</BadgeText>
                </Badge>
              )}
            </View>
          </Loadable>
        </ListItemContent>
        <Loadable text={amount} width={80} height={20}>
          <ListItemText trailing style={tabularFigures}>
            {amount}
          </ListItemText>
        </Loadable>
      </ListItemContentContainer>
    </ListItem>
  )
}

/**
 * Width and height measure the skeleton, not the text that replaces it.
 */
type LoadableProps = { text: RowText; width: number; height: number; children: ReactNode }

/**
 * Only null counts as loading; an empty string still renders the children.
 */
const Loadable = ({ text, children, ...size }: LoadableProps) =>
  text === null ? <LumoSkeleton variant="offset" {...size} /> : children

/**
 * The details wrap, so a badge that does not fit beside the date moves to the next line. The
 * `loading` gap applies while the merchant or the date is missing, to keep the skeletons apart.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing(1.5) },
  texts: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
  loading: { gap: spacing(0.5) },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing(1) },
  date: { maxWidth: '100%', ...tabularFigures },
})
