export { useLatest } from '@/observability/useLatest'
