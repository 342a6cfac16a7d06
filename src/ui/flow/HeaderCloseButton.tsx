import { useFlow } from '@/navigation/useFlow'
import AndroidHeaderCloseButton, { type HeaderCloseButtonProps } from './AndroidHeaderCloseButton'
import IOSHeaderCloseButton from './IOSHeaderCloseButton'

/** Closes the flow unless `onPress` is given. */
export default function HeaderCloseButton({ onPress, disabled }: Partial<HeaderCloseButtonProps>) {
  const flow = useFlow()
  const props = { onPress: onPress ?? flow.close, disabled }
  // Each of the two renders only on its own platform.
  return (
    <>
      <IOSHeaderCloseButton {...props} />
      <AndroidHeaderCloseButton {...props} />
    </>
  )
}
