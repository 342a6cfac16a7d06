import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useReducedMotion } from '@/platform/accessibility'
import { decorativeProps } from '@/platform/accessibilityProps'
import { useAppState } from '@/platform/useAppState'
// Drawn by scripts/promoVideo.ts.
import clip from './MirrelMobilePromo_v2.mp4'

const pauseBetweenRuns = 1000

/** Plays the clip over and over, or once with reduced motion. */
export function MirrelPromoVideo({ isPresented }: { isPresented: boolean }) {
  const player = useVideoPlayer(clip, (created) => {
    created.loop = false
    created.muted = true
  })
  const isReduced = useReducedMotion()
  // The system pauses the video with the app.
  const isPlaying = useAppState() === 'active' && isPresented

  useEffect(() => {
    if (isPlaying) player.play()
  }, [isPlaying, player])

  useEffect(() => {
    if (!isPresented || isReduced) return
    let timer: ReturnType<typeof setTimeout>
    const subscription = player.addListener('playToEnd', () => {
      timer = setTimeout(() => {
        player.replay()
        player.play()
      }, pauseBetweenRuns)
    })
    return () => {
      subscription.remove()
      clearTimeout(timer)
    }
  }, [isPresented, isReduced, player])

  return (
    <View {...decorativeProps} style={styles.frame}>
      <VideoView
        player={player}
        nativeControls={false}
        contentFit="cover"
        // Android's default surface ignores the rounded corners and the sheet's movement.
        surfaceType="textureView"
        style={styles.video}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { aspectRatio: 362 / 257, borderRadius: 20, overflow: 'hidden' },
  video: { width: '100%', height: '100%' },
})
