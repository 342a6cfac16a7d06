import AndroidHeaderCloseButton, { type HeaderCloseButtonProps } from './AndroidHeaderCloseButton'
import IOSHeaderCloseButton from './IOSHeaderCloseButton'

/** Each of the two renders only on its own platform. */
export default function HeaderCloseButton(props: HeaderCloseButtonProps) {
  return (
    <>
      <IOSHeaderCloseButton {...props} />
      <AndroidHeaderCloseButton {...props} />
    </>
  )
}
