/** For a modal route with `headerShown` and no stack of its own. On a phone the navigator renders its header. */
export function ModalHeader(_props: { title: string }) {
  return null
}
