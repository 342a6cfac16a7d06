import { reportDestination } from '../endpoints'

/** The projects that code reports to, and where each report goes. */
export const reportingProjects: Readonly<Record<string, string>> = {
  wisp_core: reportDestination(1),
  mobile_apps: reportDestination(2),
  plinthar: reportDestination(3),
  qoz: reportDestination(4),
  balance_abstractions: reportDestination(5),
  recipient_payouts: reportDestination(6),
  reporting_data_interface: reportDestination(7),
  secure_frameworks: reportDestination(8),
}
