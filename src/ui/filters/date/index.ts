/** What the screens of filtered lists use. Shared money logic imports the modules themselves. */
export { dateFilterValueToTimestampRange } from '@/money-management/core/filters/dateFilterValueToTimestampRange'
export { AdvancedDateFilterSheet } from './AdvancedDateFilterSheet'
export { dateFilterMessages } from './dateFilterMessages'
export { formatDateFilterLabel } from './formatDateFilterLabel'
export { getTimezoneAbbreviation } from './timeZoneTexts'
