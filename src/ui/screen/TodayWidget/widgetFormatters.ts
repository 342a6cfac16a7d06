/*
 * Turns the widget's data into finished texts, as the face is given strings and not values to
 * format. `createWidgetFormatters` builds one intl object from a config, and the functions that it
 * returns share it. `updateWidget` formats the time, labels and values first; `formatFace` then
 * adds title, notice, refresh label and link to the model.
 */
import type { ChartValueType } from '@/charts/kinds/chartTypes'
import { getWidgetLink, type WidgetFace, type WidgetModel } from '@/platform/todayWidget.types'
import {
  createIntlObject,
  getCurrencyDigits,
  type IntlConfig,
  type IntlReports,
  startOfDay,
  ZonedDate,
} from '@wisp/intl'
import type { TodayWidgetStatType } from './TodayWidgetConfigSchema'
import { faceMessages, todayWidgetStatTypeLabels } from './todayWidgetMessages'

export type WidgetFormatters = ReturnType<typeof createWidgetFormatters>

const nothing = () => undefined
/**
 * The intl object asks for reporting and tracking callbacks; here they do nothing.
 */
const noReports: IntlReports = { error: nothing, warning: nothing }

/** For the background tasks, which run without any provider. */
export function createWidgetFormatters(config: IntlConfig) {
  const intl = createIntlObject(config, noReports, { track: nothing })
  return {
    formatUpdateTime: (now: ZonedDate, date: Date): string => {
      // Both days are taken in the time zone of `now`. At 00:10, a date of 23:50 the evening
      // before is 20 minutes old but gets its day written out.
      const isToday = startOfDay(new ZonedDate(date, now.timeZone)).getTime() === startOfDay(now).getTime()
      return intl.formatDateTime(date, { style: isToday ? 'short-time' : 'short-year?-month-day-time' })
    },
    formatStatType: (statType: TodayWidgetStatType) =>
      intl.formatMessage(todayWidgetStatTypeLabels[statType]),
    formatValue: (
      { total, currency }: { total: number; currency?: string | null },
      valueType: ChartValueType,
    ): string => {
      if (valueType === 'count') return intl.formatNumber(total, { notation: 'compact' })
      // The total counts hundredths of a percent: 1_234 / 10_000 is 0.1234, written as 12.34%.
      if (valueType === 'percentage')
        return intl.formatPercent(total / 10_000, { minimumFractionDigits: 2, maximumFractionDigits: 2 })
      // Thrown rather than guessed; in `updateWidget` this ends the fetch like any other failure.
      if (!currency) throw new Error('An amount without a currency')
      // Of a smaller amount, compact notation would write a part of the cents: "$96.5".
      const leastCompact = 100 * 10 ** getCurrencyDigits(currency)
      // The total is in the currency's smallest unit. For dollars, with two digits, `leastCompact`
      // is 100 * 10² = 10_000, so the limit is 9_999: $99.99 is written in full and $100 is the
      // first compact amount. For yen, without digits, the limit is 99.
      return intl.formatCurrency(total, {
        currency,
        forceCompactAboveValue: leastCompact - 1,
        style: 'symbol-narrow',
      })
    },
    formatFace: (model: WidgetModel, testMode: boolean): WidgetFace => {
      // Any status or error that can reach `faceMessages` needs a message under the same name;
      // `Updated` has none and is sorted out below.
      const notice = model.status === 'Error' ? model.error : model.status
      const accountName = model.displayData?.accountName ?? intl.formatMessage(faceMessages.today)
      // Figures suppress the notice, so an error or loading text appears only on a face without
      // them. Likewise, the test mode title needs figures; otherwise the title is "Today".
      return {
        ...model,
        title:
          testMode && model.displayData
            ? intl.formatMessage(faceMessages.testMode, { accountName })
            : accountName,
        notice: model.displayData || notice === 'Updated' ? null : intl.formatMessage(faceMessages[notice]),
        refreshLabel: intl.formatMessage(faceMessages.refresh),
        link: model.accountToken && getWidgetLink(model.accountToken),
      }
    },
  }
}
