/*
 * Joins the parameter names used by several areas into one flat list, the groups serving just to
 * keep it readable. Some names, such as 'service' and 'error_message', stand in more than one
 * group, so the result holds duplicates and its length isn't a count of distinct names.
 */
import { PLATFORM_METRICS_PARAMETERS } from '../platformMetrics/trackers'
import { PERFORMANCE_MONITOR_PARAMS } from './PERFORMANCE_MONITOR_PARAMS'

/**
 * Many names come in two spellings, such as 'errorCode' and 'error_code', and each needs its own
 * entry.
 */
const requests = [
  'service',
  'project',
  'component',
  'errorCode',
  'errorMessage',
  'errorPath',
  'errorExpected',
  'errorMuted',
  'errorSource',
  'error_code',
  'error_message',
  'error_path',
  'error_expected',
  'error_muted',
  'error_source',
  'load_id',
  'operationName',
  'operationPrefetch',
  'operation_deduplicate',
  'operation_name',
  'operation_prefetch',
  'operation_prefetch_hit',
  'operation_tag',
  'networkDuration',
  'networkStart',
  'networkEnd',
  'networkStatus',
  'networkActionId',
  'networkRequestId',
  'networkTraceId',
  'networkLoadId',
  'network_duration',
  'network_start',
  'network_end',
  'network_status',
  'network_action_id',
  'network_request_id',
  'network_trace_id',
  'network_load_id',
  'query_name',
  'field_accesses',
]

const translations = ['locale', 'messageKey', 'translationResult']

const errorReports = [
  'service',
  'release',
  'project',
  'error_message',
  'error_handled',
  'error_issue_id',
  'error_issue_url',
]

/**
 * ErrorBoundary sends its identifier as 'uuid' in its analytics event.
 */
const errorBoundaries = ['errorBoundaryUuid', 'uuid']

/** Parameters that contain no personal data and may be sent unscrubbed. */
export const DEFAULT_PARAMETERS_ALLOW_LIST: readonly string[] = [
  ...requests,
  ...translations,
  ...errorReports,
  ...errorBoundaries,
  ...PERFORMANCE_MONITOR_PARAMS,
  ...PLATFORM_METRICS_PARAMETERS,
]
