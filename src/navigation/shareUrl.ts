import { sharing } from '@/platform/sharing'

/** Opens the share sheet with the URL as its text. Resolves to false when cancelled; a failure rejects. */
export const shareUrl = ({ title, url }: { title?: string; url: string }): Promise<boolean> =>
  sharing.share({ title, message: url })
