import type { MessageDescriptor } from '../types'

/** Declares a text next to the code that shows it; `npm run messages` finds it by this call. */
export function message(descriptor: MessageDescriptor): MessageDescriptor {
  return descriptor
}
