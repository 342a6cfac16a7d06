import { message } from '@wisp/intl'

/** Every text of the assistant's tab. */
export const mirrelMessages = {
  mirrelTab: message({ id: 'tillbook_app.mirrel.tabs.mirrel', defaultMessage: 'Mirrel' }),
  recentTab: message({ id: 'tillbook_app.mirrel.tabs.recent', defaultMessage: 'Recent conversations' }),
  historyTab: message({ id: 'tillbook_app.mirrel.tabs.history', defaultMessage: 'History' }),
  approvalFlowsUnsupported: message({
    id: 'tillbook_app.mirrel.approvalFlowsUnsupported',
    defaultMessage: 'Approval flows are not supported in mobile Mirrel v1.',
  }),
  working: message({ id: 'tillbook_app.mirrel.working', defaultMessage: 'Gleaning...' }),
  noResponseReturned: message({
    id: 'tillbook_app.mirrel.noResponseReturned',
    defaultMessage: 'No response was returned.',
  }),
  emptyTitle: message({ id: 'tillbook_app.mirrel.emptyTitle', defaultMessage: 'Ask about your Zorvak data' }),
  emptyDescription: message({
    id: 'tillbook_app.mirrel.emptyDescription',
    defaultMessage:
      'Mobile Mirrel v1 supports read-only prompts, tool progress, tables, line charts, bar charts, and file artifacts.',
  }),
  newConversation: message({ id: 'tillbook_app.mirrel.newConversation', defaultMessage: 'New conversation' }),
  failedToOpenConversation: message({
    id: 'tillbook_app.mirrel.failedToOpenConversation',
    defaultMessage: 'Failed to open conversation',
  }),
  requestFailed: message({
    id: 'tillbook_app.mirrel.requestFailed',
    defaultMessage: 'Mirrel request failed with status {status}',
  }),
  missingTaskStatus: message({
    id: 'tillbook_app.mirrel.missingTaskStatus',
    defaultMessage: 'Mirrel did not return task status',
  }),
  failedToPoll: message({ id: 'tillbook_app.mirrel.failedToPoll', defaultMessage: 'Failed to poll Mirrel' }),
  missingTaskId: message({
    id: 'tillbook_app.mirrel.missingTaskId',
    defaultMessage: 'Mirrel did not return a task id (status: {status})',
  }),
  unknownStatus: message({ id: 'tillbook_app.mirrel.unknownStatus', defaultMessage: 'unknown' }),
  failedToSend: message({ id: 'tillbook_app.mirrel.failedToSend', defaultMessage: 'Failed to send message' }),
  preparingPlaceholder: message({
    id: 'tillbook_app.mirrel.preparingPlaceholder',
    defaultMessage: 'Preparing Mirrel...',
  }),
  inputPlaceholder: message({
    id: 'tillbook_app.mirrel.inputPlaceholder',
    defaultMessage: 'Ask anything...',
  }),
  sendMessageAccessibilityLabel: message({
    id: 'tillbook_app.mirrel.sendMessageAccessibilityLabel',
    defaultMessage: 'Send Mirrel message',
  }),
  disclaimer: message({
    id: 'tillbook_app.mirrel.disclaimer',
    defaultMessage: 'AI may make mistakes. Verify important information.',
  }),
  failedToLoadConversations: message({
    id: 'tillbook_app.mirrel.failedToLoadConversations',
    defaultMessage: 'Failed to load conversations',
  }),
  noConversationsTitle: message({
    id: 'tillbook_app.mirrel.noConversationsTitle',
    defaultMessage: 'No conversations yet',
  }),
  noConversationsDescription: message({
    id: 'tillbook_app.mirrel.noConversationsDescription',
    defaultMessage: 'Start a new conversation to ask questions about your Zorvak data.',
  }),
  defaultConversationTitle: message({
    id: 'tillbook_app.mirrel.defaultConversationTitle',
    defaultMessage: 'Mirrel conversation',
  }),
  noTableData: message({
    id: 'tillbook_app.mirrel.artifacts.noTableData',
    defaultMessage: 'No table data available.',
  }),
  noUiData: message({ id: 'tillbook_app.mirrel.artifacts.noUiData', defaultMessage: 'No data' }),
  unsupportedUiVersion: message({
    id: 'tillbook_app.mirrel.artifacts.unsupportedUiVersion',
    defaultMessage: 'Unsupported UI version: {version}',
  }),
  unsupportedArtifact: message({
    id: 'tillbook_app.mirrel.artifacts.unsupportedArtifact',
    defaultMessage: 'Mobile Mirrel v1 does not render {artifactType} artifacts yet.',
  }),
  noChartData: message({
    id: 'tillbook_app.mirrel.artifacts.noChartData',
    defaultMessage: 'No chart data available.',
  }),
  selectPlaceholder: message({
    id: 'tillbook_app.mirrel.artifacts.selectPlaceholder',
    defaultMessage: 'Select {label}',
  }),
  submitFormMessage: message({
    id: 'tillbook_app.mirrel.submitFormMessage',
    defaultMessage: 'Submit form: call {apiOperation} with parameters {params}',
  }),
  skillLabel: message({
    id: 'tillbook_app.mirrel.toolCalls.skillLabel',
    defaultMessage: 'Skill: {skillName}',
  }),
}
