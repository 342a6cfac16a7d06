/** The account may not run the report, or not for this period. None of them is a fault of the app. */
const reportErrors = [
  'report_type_connected_account_data_required',
  'report_type_automatic_payout_plan_required',
  'report_type_icplus_pricing_required',
  'report_type_statement_access_required',
  'report_type_permission_required',
  'report_run_time_interval_too_old',
  'report_run_time_interval_too_new',
  'report_type_livemode_required',
  'report_run_columns_contains_invalid_value',
]

export const createReportRunErrors = [
  ...reportErrors,
  'report_run_time_interval_is_invalid',
  'resource_missing',
  'livemode_mismatch',
]
export const synchronousStoryErrors = [...reportErrors, 'resource_missing']
export const multiEntityStoryErrors = ['unexpected_api_error', 'preprod_not_supported', ...reportErrors]
export const storyFragmentErrors = [
  'unexpected_api_error',
  'resource_missing',
  'could_not_get_error_code',
  ...reportErrors,
]
