/** Props for screen readers that the phone and the browser spell differently. Spread them on the element. */
export type AccessibilityProps = {
  /**
   * For a button that can be selected, such as a chip. A browser allows `aria-selected` only on tabs and options,
   * and wants `aria-pressed` on a button. Tabs set `aria-selected` themselves.
   */
  selectedButtonProps: (isSelected: boolean | undefined) => object
}
