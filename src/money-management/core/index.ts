/** What screens use. Code inside the shared logic imports the modules themselves. */
export { attach } from './attach'
export { defineAnalyticsFor, defineMetricsFor } from './eventTables'
export { MoneyManagementWispProvider } from './MoneyManagementWispContext'
export { useSearchWithDebounce } from './useSearchWithDebounce'
export { useStep } from './useStep'
