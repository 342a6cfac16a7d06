/** Props for screen readers that the phone and the browser spell differently. Spread them on the element. */
export type AccessibilityProps = {
  /**
   * For a button that can be selected, such as a chip. A browser allows `aria-selected` only on tabs and options,
   * and wants `aria-pressed` on a button. Tabs set `aria-selected` themselves.
   */
  selectedButtonProps: (isSelected: boolean | undefined) => object
  /**
   * For a row or a card that shows several texts. A phone reads the label and the value. A browser reads the texts
   * themselves, because a label would hide those that it leaves out.
   */
  rowLabelProps: (label: string | undefined, value?: string) => object
  /** For a control whose label is not among its own texts. A browser has no value text on a button: it joins the two. */
  labelAndValueProps: (label: string | undefined, value: string | undefined) => object
  /**
   * For a view that cannot be used: one that only shows a control, such as the checkbox of a row that is itself the
   * checkbox, or one that another view covers.
   */
  decorativeProps: object
  /** For a `Modal`. In a browser it would lose its role while another modal is open above it. */
  modalProps: object
  /**
   * For `accessibilityActions` of a control that only a gesture works: a screen reader's double tap. On iOS that
   * calls `onAccessibilityTap`, and VoiceOver would list this action by its name. A browser needs `onActivationKey`.
   */
  getActivateAction: () => { name: string }[]
  /** For a text field's `accessibilityHint`. TalkBack reads a field's value instead of its label, and then the hint. */
  getFieldHint: (label: string | undefined, value: string | undefined, hint?: string) => string | undefined
  /** For a view that shows one of several values, such as a chart's points. Swiping up and down steps through them. */
  steppableProps: (label: string, value: string, step: (by: 1 | -1) => void) => object
  /** For a scroll view that may hold no control: the keyboard must reach it to scroll it. */
  scrollRegionProps: object
}
