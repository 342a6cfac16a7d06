/** Props for screen readers that the phone and the browser spell differently. Spread them on the element. */
export type AccessibilityProps = {
  /**
   * For a button that can be selected, such as a chip. A browser allows `aria-selected` only on tabs and options,
   * and wants `aria-pressed` on a button. Tabs set `aria-selected` themselves.
   */
  selectedButtonProps: (isSelected: boolean | undefined) => object
  /** For a `Modal`. In a browser it would lose its role while another modal is open above it. */
  modalProps: object
  /** For a scroll view that may hold no control: the keyboard must reach it to scroll it. */
  scrollRegionProps: object
}
