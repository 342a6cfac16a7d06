/*
 * Passes the recipient, the token and the completion callback straight to the render function,
 * always with the status `success`; it sends no request and never calls `onComplete` itself.
 */
import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import type { V2AccountFragment } from '../documents/accountFragments.generated'

type Editing = { recipient: V2AccountFragment; token: CapabilityToken; onComplete: () => void }

/** The Ui edits and saves the details. */
export const EditRecipientKycHeadless = ({
  children,
  ...editing
}: Editing & { children: (result: Editing & { status: 'success' }) => ReactNode }): ReactNode =>
  children({ status: 'success', ...editing })
