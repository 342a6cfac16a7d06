/** The public API for screens. Code inside the shared logic imports the modules directly. */
export { attach } from './attach'
export { defineAnalyticsFor, defineMetricsFor } from './eventTables'
export { MoneyManagementWispProvider } from './MoneyManagementWispContext'
export { useSearchWithDebounce } from './useSearchWithDebounce'
export { useStep } from './useStep'
