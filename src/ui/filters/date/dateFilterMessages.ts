/*
 * Holds the translatable texts of the date filter, grouped by where they appear. Each entry only
 * describes a message; the text is produced when a caller passes the entry to
 * `intl.formatMessage`. The draft module pairs the `modes` entries with filter choices, the label
 * formatter fills in `chipLabels`, and the time zone note uses `timezone`.
 */
import { message } from '@wisp/intl'

/**
 * `chipLabels.last` first selects by `unit` and then by the plural form of `amount`: 1 with hours
 * gives "Last 1 hour", and 3 with months gives "Last 3 months". Months are the `other` branch,
 * which the message syntax requires, so a new unit without its own branch would be labelled as
 * months. The `{date}` in `startingFrom` and `endingOn` takes text that is already formatted,
 * which may itself be a translated word, as in "Starting from Yesterday". Placeholder names must
 * match the keys that callers pass.
 */
export const dateFilterMessages = {
  modes: {
    anyTime: message({ id: 'tillbook_app.filters.date.mode.any_time', defaultMessage: 'At any time' }),
    isInTheLast: message({
      id: 'tillbook_app.filters.date.mode.is_in_the_last',
      defaultMessage: 'Is in the last',
    }),
    isEqualTo: message({ id: 'tillbook_app.filters.date.mode.is_equal_to', defaultMessage: 'Is equal to' }),
    isBetween: message({ id: 'tillbook_app.filters.date.mode.is_between', defaultMessage: 'Is between' }),
    isOnOrAfter: message({
      id: 'tillbook_app.filters.date.mode.is_on_or_after',
      defaultMessage: 'Is on or after',
    }),
    isOnOrBefore: message({
      id: 'tillbook_app.filters.date.mode.is_on_or_before',
      defaultMessage: 'Is on or before',
    }),
  },
  timeUnits: {
    hours: message({ id: 'tillbook_app.filters.date.unit.hours', defaultMessage: 'Hours' }),
    days: message({ id: 'tillbook_app.filters.date.unit.days', defaultMessage: 'Days' }),
    months: message({ id: 'tillbook_app.filters.date.unit.months', defaultMessage: 'Months' }),
  },
  chipLabels: {
    last: message({
      id: 'tillbook_app.filters.date.chip.last',
      defaultMessage:
        '{unit, select, hours {{amount, plural, one {Last {amount} hour} other {Last {amount} hours}}} ' +
        'days {{amount, plural, one {Last {amount} day} other {Last {amount} days}}} ' +
        'other {{amount, plural, one {Last {amount} month} other {Last {amount} months}}}}',
    }),
    today: message({ id: 'tillbook_app.filters.date.chip.today', defaultMessage: 'Today' }),
    yesterday: message({ id: 'tillbook_app.filters.date.chip.yesterday', defaultMessage: 'Yesterday' }),
    startingFrom: message({
      id: 'tillbook_app.filters.date.chip.starting_from',
      defaultMessage: 'Starting from {date}',
    }),
    endingOn: message({
      id: 'tillbook_app.filters.date.chip.ending_on',
      defaultMessage: 'Ending on {date}',
    }),
  },
  timezone: {
    label: message({ id: 'tillbook_app.filters.date.timezone.label', defaultMessage: 'Time zone:' }),
    utc: message({ id: 'tillbook_app.filters.date.timezone.utc', defaultMessage: 'UTC' }),
  },
  selectDate: message({ id: 'tillbook_app.filters.date.select_date', defaultMessage: 'Select date' }),
  amountInput: message({ id: 'tillbook_app.filters.date.amount_input', defaultMessage: 'Amount' }),
  startDate: message({ id: 'tillbook_app.filters.date.start_date', defaultMessage: 'Start date' }),
  endDate: message({ id: 'tillbook_app.filters.date.end_date', defaultMessage: 'End date' }),
  rangeSeparator: message({ id: 'tillbook_app.filters.date.range_separator', defaultMessage: 'to' }),
  clear: message({ id: 'tillbook_app.filters.date.clear', defaultMessage: 'Clear' }),
  apply: message({ id: 'tillbook_app.filters.date.apply', defaultMessage: 'Apply' }),
  errors: {
    startDateBeforeEndDate: message({
      id: 'tillbook_app.filters.date.error.start_before_end',
      defaultMessage: 'Start date must be before end date',
    }),
  },
} as const
