import type { MirrelArtifact } from '../conversation/mirrelRecords'

type Props = {
  artifacts: readonly MirrelArtifact[]
  onLinkPress: (url: string) => void
  onActionSubmit: (apiOperation: string, params: Record<string, unknown>) => void
  formSubmissionsDisabled: boolean
}

export function MirrelArtifactRenderer(_props: Props) {
  return null
}
