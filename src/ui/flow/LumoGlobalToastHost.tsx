/*
 * Renders `LumoAndroidToastHost` on every platform, with no props.
 */
import LumoAndroidToastHost from '@/design-system/toast/LumoAndroidToastHost'

export default function LumoGlobalToastHost() {
  return <LumoAndroidToastHost />
}
