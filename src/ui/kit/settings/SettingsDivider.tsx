import { StyleSheet } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import HorizontalDivider from '../HorizontalDivider'

/** Inset to align with the rows' texts. */
export default function SettingsDivider() {
  return <HorizontalDivider style={styles.inset} />
}

const styles = StyleSheet.create({ inset: { marginHorizontal: spacing(2) } })
