/** Strokes 4 wide in a 149 by 32 box. After a change, run `npm run icons` to regenerate the app icon and splash. */
export const logoLetters = [
  'M3 4h15L3 28h15', // Z
  'M35 4a12 12 0 1 1 0 24 12 12 0 0 1 0-24Z', // O
  'M56 28V4h8a7 7 0 0 1 0 14h-8M64 18l8 10', // R
  'M77 4l10 24L97 4', // V
  'M101 28L111 4l10 24M104.5 20h13', // A
  'M129 4v24M145 4l-16 14M134.5 13.5L146 28', // K
] as const
