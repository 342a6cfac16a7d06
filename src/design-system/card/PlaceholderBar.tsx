import { useReducedMotion } from '@/platform/accessibility'
import { LumoSkeleton, type LumoSkeletonProps } from './LumoSkeleton'

/** A text that is still loading, on a page of the surface colour. */
export function PlaceholderBar({ shimmer = true, ...props }: Omit<LumoSkeletonProps, 'variant'>) {
  const isPulsing = useReducedMotion() ? false : shimmer
  // The pulse fades to the other colour, which at its height must not be the page's own.
  return <LumoSkeleton {...props} variant={isPulsing ? 'surface' : 'offset'} shimmer={isPulsing} />
}
