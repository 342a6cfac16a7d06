import AndroidHeaderCloseButton, { type HeaderCloseButtonProps } from './AndroidHeaderCloseButton'
import IOSHeaderCloseButton from './IOSHeaderCloseButton'

/** Each of the two draws on its own platform only. */
export default function HeaderCloseButton(props: HeaderCloseButtonProps) {
  return (
    <>
      <IOSHeaderCloseButton {...props} />
      <AndroidHeaderCloseButton {...props} />
    </>
  )
}
