import { useReducedMotion } from '@/platform/accessibility'
import { LumoSkeleton, type LumoSkeletonProps } from './LumoSkeleton'

/** A loading placeholder for text, on a page with the surface colour. */
export function PlaceholderBar({ shimmer = true, ...props }: Omit<LumoSkeletonProps, 'variant'>) {
  const isPulsing = useReducedMotion() ? false : shimmer
  // The pulse fades to the other variant's colour; at its peak that must differ from the page's colour.
  return <LumoSkeleton {...props} variant={isPulsing ? 'surface' : 'offset'} shimmer={isPulsing} />
}
