/*
 * Lists the fields of a report run that both the creating mutation and the status query select, so
 * code reading a run finds them in either answer.
 */
import { gql } from '@wisp/data'

export const reportRunFragment = gql`
  fragment ReportRunFragment on OpenapiReportingReportRun {
    id
    object
    created
    error
    livemode
    report_type
    status
    succeeded_at
    result {
      id
      created
    }
    reporting_query {
      completed
      description
      object
      user
      id
      created
      status
    }
    parameters {
      columns
      connected_account
      currency
      customer
      interval_start
      interval_end
      payout
      reporting_category
      timezone
    }
  }
`
