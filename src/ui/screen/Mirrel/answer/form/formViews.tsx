/*
 * Draws the read-only views of a form: a table, a bar or line chart, meters, a property list and a
 * timeline. Each view takes its data from the component's untyped props and reads it through the
 * serverValues helpers while rendering. A list that cannot be read becomes a message in the table
 * and an empty list in the other views, so bad data does not stop the form from rendering. The
 * views hold no state; colours come from the themes and fixed measures from the styles at the end.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, useIntl } from '@wisp/intl'
import { mirrelMessages } from '../../mirrelMessages'
import { cellText, fieldNamesOf, numberOf, recordsOf, textOf } from '../../serverValues'
import { MirrelChart } from '../chart/MirrelChart'
import { MAX_COLUMNS, MAX_ROWS, MirrelGrid } from '../MirrelGrid'
import type { ComponentProps } from './formValues'

/**
 * Views show data and change nothing, so they take neither the form's values nor its callbacks for
 * setting and submitting.
 */
type Props = Pick<ComponentProps, 'component' | 'onLinkPress'>

export function DataTable({ component: { props }, onLinkPress }: Props) {
  const intl = useIntl()
  // Both lists are cut before the cells are built, which bounds the work for a long answer. The
  // header is added later, so the grid can get MAX_ROWS + 1 rows.
  const columns = recordsOf(props['columns'])?.slice(0, MAX_COLUMNS)
  const rows = recordsOf(props['rows'])?.slice(0, MAX_ROWS)
  // This tests for a missing list, not for its length: an empty array of rows would go on to the
  // grid with the header alone.
  if (!columns || !rows) {
    return (
      <LumoText typography="body.small" color="color.text.subdued">
        {textOf(props['emptyMessage']) || intl.formatMessage(mirrelMessages.noUiData)}
      </LumoText>
    )
  }
  // Each row gives one cell per column, in the order of the columns, so cells stay under their
  // header whatever the order of a row's own keys.
  const cells = rows.map((row) => columns.map(({ key }) => cellText(lookUp(row, textOf(key)))))
  const header = columns.map(({ label }) => textOf(label))
  return <MirrelGrid rows={[header, ...cells]} cellWidth={136} onLinkPress={onLinkPress} />
}

/** The first text field of the rows is the category, and their number fields are the series. */
export function ChartView({ component: { type, props } }: Props) {
  const rows = recordsOf(props['data']) ?? []
  const fields = fieldNamesOf(rows)
  // One matching row is enough, so a field that is empty in the first rows still counts.
  const hasFieldOf = (kind: 'string' | 'number') => (name: string) =>
    rows.some((row) => typeof lookUp(row, name) === kind)
  // The test is on the type, so a number sent as text, such as "2024", can become the category.
  // Without a text field the key is undefined, and all number fields are series.
  const xAxisKey = fields.find(hasFieldOf('string'))
  // An empty label is dropped before joining, so that no separator is left dangling.
  const title = [props['yLabel'], props['xLabel']].map(textOf).filter(Boolean).join(' · ')
  return (
    <MirrelChart
      content={{
        variant: type === 'BarChart' ? 'bar' : 'line',
        xAxisKey,
        dataKeys: fields.filter((name) => name !== xAxisKey && hasFieldOf('number')(name)),
        values: rows,
        yAxis: { title },
      }}
    />
  )
}

/** One bar for each row, measured against the largest value. */
export function MeterChart({ component: { props } }: Props) {
  const theme = useThemeStyles(themes)
  const meters = (recordsOf(props['data']) ?? []).map((row) => ({
    label: cellText(lookUp(row, textOf(props['segmentName']))),
    value: numberOf(lookUp(row, textOf(props['segmentValue']))) ?? 0,
  }))
  // The 0 keeps the maximum finite when there are no rows, and a width is divided by it only for
  // values above 0, so never by zero. Values 5, 20 and -3 give a largest of 20 and widths of 25%,
  // 100% and 0%.
  const largest = Math.max(0, ...meters.map(({ value }) => value))
  return (
    <View style={styles.meters}>
      {meters.map(({ label, value }, index) => (
        <View key={index} style={styles.meter}>
          <LumoText typography="label.small" color="color.text">
            {label}
          </LumoText>
          <View style={[styles.track, theme.track]}>
            <View
              style={[styles.fill, theme.fill, { width: `${value > 0 ? (value / largest) * 100 : 0}%` }]}
            />
          </View>
          <LumoText typography="body.small" color="color.text.subdued">
            {String(value)}
          </LumoText>
        </View>
      ))}
    </View>
  )
}

export function PropertyList({ component: { props } }: Props) {
  return (
    <View style={styles.entries}>
      {(recordsOf(props['items']) ?? []).map(({ label, value }, index) => (
        <View key={index} style={styles.entry}>
          <LumoText typography="label.small" color="color.text.subdued">
            {textOf(label)}
          </LumoText>
          <LumoText typography="body.small" color="color.text">
            {cellText(value)}
          </LumoText>
        </View>
      ))}
    </View>
  )
}

export function Timeline({ component: { props } }: Props) {
  const intl = useIntl()
  const theme = useThemeStyles(themes)
  return (
    <View style={styles.entries}>
      {(recordsOf(props['items']) ?? []).map(({ timestamp, title }, index) => (
        <View key={index} style={[styles.entry, styles.event, theme.event]}>
          <LumoText typography="label.small" color="color.text.subdued">
            {formatTimestamp(intl, timestamp)}
          </LumoText>
          <LumoText typography="body.small" color="color.text">
            {textOf(title)}
          </LumoText>
        </View>
      ))}
    </View>
  )
}

/** Seconds since 1970 or an ISO date. Any other text stays as it is. */
function formatTimestamp(intl: IntlObject, timestamp: unknown): string {
  const text = textOf(timestamp)
  // Dates count in milliseconds, hence the factor of 1000. The pattern keeps Date.parse away from
  // free text and from a day without a time, which it would read as midnight UTC and which could
  // show as the day before.
  const date =
    typeof timestamp === 'number' ? timestamp * 1000 : /^\d{4}-\d\d-\d\dT/.test(text) && Date.parse(text)
  // A text that fails the pattern gives false, and an impossible date such as 2024-13-01T00:00
  // gives NaN. Both are falsy, so the text is shown instead.
  return date ? intl.formatDateTime(date) : text
}

const themes = getThemeStyles((isDark) => ({
  track: { backgroundColor: wispColor('color.background.offset', isDark) },
  fill: { backgroundColor: wispColor('color.background.action.primary', isDark) },
  event: { borderStartColor: wispColor('color.border', isDark) },
}))

/**
 * The track clips its fill, which gives the square bar inside it rounded ends. Start borders and
 * padding change sides in right-to-left layouts.
 */
const styles = StyleSheet.create({
  meters: { gap: spacing(0.75) },
  meter: { gap: spacing(0.5) },
  track: { height: 8, borderRadius: spacing(1), overflow: 'hidden' },
  fill: { height: 8 },
  entries: { gap: spacing(1) },
  entry: { gap: spacing(0.25) },
  event: { borderStartWidth: 2, paddingStart: spacing(1) },
})
