/** The public API for filtered list screens. Shared money logic imports the modules directly. */
export { dateFilterValueToTimestampRange } from '@/money-management/core/filters/dateFilterValueToTimestampRange'
export { AdvancedDateFilterSheet } from './AdvancedDateFilterSheet'
export { dateFilterMessages } from './dateFilterMessages'
export { formatDateFilterLabel } from './formatDateFilterLabel'
export { getTimezoneAbbreviation } from './timeZoneTexts'
