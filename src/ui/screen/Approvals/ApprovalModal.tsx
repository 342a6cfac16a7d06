import { ScreenPlaceholder } from '@/ui/screen/ScreenPlaceholder'

export function ApprovalModal(_props: { dismissal?: 'screen' | 'modal' }) {
  return <ScreenPlaceholder title="Approval" />
}
