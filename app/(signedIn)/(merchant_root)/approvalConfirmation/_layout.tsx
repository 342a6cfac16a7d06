export { ApprovalConfirmationLayout as default } from '@/ui/screen/Approvals/ApprovalConfirmationLayout'
