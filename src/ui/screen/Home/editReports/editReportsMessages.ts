import { message } from '@wisp/intl'

export const editReportsMessages = {
  title: message({ id: 'tillbook_app.editReports2026.title', defaultMessage: 'Reports' }),
  added: message({ id: 'tillbook_app.chartsSettings2026.addedHeader', defaultMessage: 'Added' }),
  available: message({ id: 'tillbook_app.chartsSettings2026.availableHeader', defaultMessage: 'Available' }),
  close: message({ id: 'tillbook_app.editReports2026.close', defaultMessage: 'Close' }),
  removeReport: message({
    id: 'tillbook_app.editReports2026.removeReport',
    defaultMessage: 'Remove {reportName}',
  }),
  dragReport: message({
    id: 'tillbook_app.editReports2026.dragReport',
    defaultMessage: 'Drag to reorder {reportName}',
  }),
  addReport: message({ id: 'tillbook_app.editReports2026.addReport', defaultMessage: 'Add {reportName}' }),
  moveUp: message({ id: 'tillbook_app.editReports2026.moveUp', defaultMessage: 'Move up' }),
  moveDown: message({ id: 'tillbook_app.editReports2026.moveDown', defaultMessage: 'Move down' }),
}
