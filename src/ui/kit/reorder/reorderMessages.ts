import { message } from '@wisp/intl'

/** For screen readers. */
export const reorderMessages = {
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
