import type { MessageDescriptor } from '../types'

/** Declares a message next to the code that shows it. `npm run messages` extracts these calls. */
export function message(descriptor: MessageDescriptor): MessageDescriptor {
  return descriptor
}
