/**
 * Holds the two color palettes, light and dark, that the theme groups in constants.ts draw from.
 * Entries are grouped by use, then by role or state, so a component asks for a purpose and not for
 * a hex value. The light palette also defines the shape: `dark` and the exported type are both
 * derived from it, so a new entry starts here and must then be given a dark value. It is
 * deliberately free of `as const`, since literal types would force `dark` to repeat these exact
 * colors. Values are '#RRGGBB', except `backdrop`, whose last pair is alpha: B2 is 178 of 255,
 * about 70 percent.
 */
const light = {
  background: {
    surface: '#FFFFFF',
    fill: '#F4F7FA',
    cardFill: '#FFFFFF',
    disabled: '#ECF1F6',
    backdrop: '#C0C8D2B2',
  },
  text: {
    primary: '#1A2C44',
    secondary: '#667691',
    active: '#533AFD',
    disabled: '#7D8BA4',
    success: '#217005',
    attention: '#B13600',
    critical: '#C0123C',
  },
  icons: {
    primary: '#3C4F69',
    secondary: '#7D8BA4',
    active: '#533AFD',
    disabled: '#95A4BA',
    success: '#217005',
    attention: '#B13600',
    critical: '#C0123C',
  },
  type: {
    inverted: {
      primary: '#ECEEF1',
    },
  },
  button: {
    primary: {
      background: {
        default: '#675DFF',
        pressed: '#533AFD',
        disabled: '#A497FC',
      },
      text: {
        default: '#FFFFFF',
        pressed: '#FFFFFF',
        disabled: '#FFFFFF',
      },
    },
    secondary: {
      background: {
        default: '#ECF1F6',
        pressed: '#E0E8F0',
        disabled: '#F4F7FA',
      },
      text: {
        default: '#1A2C44',
        pressed: '#1A2C44',
        disabled: '#7D8BA4',
      },
    },
    tertiary: {
      background: {
        default: '#FFFFFF',
        pressed: '#F4F7FA',
        disabled: '#FFFFFF',
      },
      text: {
        default: '#1A2C44',
        pressed: '#1A2C44',
        disabled: '#7D8BA4',
      },
    },
  },
  stroke: {
    default: {
      primary: '#E0E8F0',
      secondary: '#ECF1F6',
      focus: '#E0D9FB',
      active: '#533AFD',
      disabled: '#E0E8F0',
    },
  },
  chart: {
    1: '#9966FF',
    2: '#0055BC',
    3: '#00A1C2',
    4: '#ED6804',
    5: '#B3063D',
    6: '#1C5A0D',
    7: '#FA4A67',
    8: '#922700',
    9: '#3DA00B',
    10: '#C0C8D2',
  },
  feedback: {
    default: {
      primary: '#F4F7FA',
      secondary: '#D4DEE9',
      tertiary: '#50617A',
    },
    info: {
      primary: '#E2FBFE',
      secondary: '#A7E7FC',
      tertiary: '#045AD0',
    },
    positive: {
      primary: '#EAFCDD',
      secondary: '#A8F170',
      tertiary: '#217005',
    },
    critical: {
      primary: '#FEF4F6',
      secondary: '#FBD3DC',
      tertiary: '#C0123C',
    },
    warning: {
      primary: '#FDF8C9',
      secondary: '#FBD992',
      tertiary: '#B13600',
    },
    urgent: {
      primary: '#E61947',
      secondary: '#E61947',
      tertiary: '#FEF4F6',
    },
    new: {
      primary: '#F7F5FD',
      secondary: '#E0D9FB',
      tertiary: '#533AFD',
    },
  },
  systemUi: {
    white: '#FFFFFF',
    black: '#000000',
  },
}

/**
 * The annotation makes the compiler reject a key that is absent here or unknown to `light`. The
 * values are not a mechanical inversion. Chart colors 1 to 9 equal the light ones and only 10
 * differs, while several light shades fall together: `fill`, `cardFill` and `disabled` backgrounds
 * are all '#21252C'. A pressed primary button gets lighter here, but darker in light. Under
 * `systemUi` the two values swap, so `white` is '#000000' in this theme: read those keys as the
 * light theme's colors.
 */
const dark: typeof light = {
  background: {
    surface: '#14171D',
    fill: '#21252C',
    cardFill: '#21252C',
    disabled: '#21252C',
    backdrop: '#21252CB2',
  },
  text: {
    primary: '#ECEEF1',
    secondary: '#8C99AD',
    active: '#9289FE',
    disabled: '#636C7B',
    success: '#4BCA2E',
    attention: '#FF9926',
    critical: '#F796A3',
  },
  icons: {
    primary: '#C9CED8',
    secondary: '#636C7B',
    active: '#9289FE',
    disabled: '#505865',
    success: '#4BCA2E',
    attention: '#FF9926',
    critical: '#F796A3',
  },
  type: {
    inverted: {
      primary: '#1A2C44',
    },
  },
  button: {
    primary: {
      background: {
        default: '#5F4CFE',
        pressed: '#746CFF',
        disabled: '#2F105F',
      },
      text: {
        default: '#FFFFFF',
        pressed: '#FFFFFF',
        disabled: '#8C99AD',
      },
    },
    secondary: {
      background: {
        default: '#273951',
        pressed: '#3C4F69',
        disabled: '#273951',
      },
      text: {
        default: '#ECEEF1',
        pressed: '#ECEEF1',
        disabled: '#636C7B',
      },
    },
    tertiary: {
      background: {
        default: '#14171D',
        pressed: '#1B1E25',
        disabled: '#14171D',
      },
      text: {
        default: '#ECEEF1',
        pressed: '#ECEEF1',
        disabled: '#636C7B',
      },
    },
  },
  stroke: {
    default: {
      primary: '#2B3039',
      secondary: '#2B3039',
      focus: '#3C147C',
      active: '#9289FE',
      disabled: '#2B3039',
    },
  },
  chart: {
    1: '#9966FF',
    2: '#0055BC',
    3: '#00A1C2',
    4: '#ED6804',
    5: '#B3063D',
    6: '#1C5A0D',
    7: '#FA4A67',
    8: '#922700',
    9: '#3DA00B',
    10: '#636C7B',
  },
  feedback: {
    default: {
      primary: '#2B3039',
      secondary: '#2B3039',
      tertiary: '#A9B2C2',
    },
    info: {
      primary: '#3C147C',
      secondary: '#3C147C',
      tertiary: '#B1A7FD',
    },
    positive: {
      primary: '#20360C',
      secondary: '#20360C',
      tertiary: '#4BCA2E',
    },
    critical: {
      primary: '#61092D',
      secondary: '#61092D',
      tertiary: '#F796A3',
    },
    warning: {
      primary: '#4B0E00',
      secondary: '#5F1400',
      tertiary: '#FF9926',
    },
    urgent: {
      primary: '#CC2748',
      secondary: '#F23154',
      tertiary: '#420320',
    },
    new: {
      primary: '#270E50',
      secondary: '#3C147C',
      tertiary: '#9289FE',
    },
  },
  systemUi: {
    white: '#000000',
    black: '#FFFFFF',
  },
}

/**
 * Taken from the light palette, so the type follows its keys without a second list to maintain.
 * Every color is typed as a plain string, which means the compiler checks that an entry exists but
 * not that its text is a valid color.
 */
export type DSSemanticColors = typeof light

/**
 * `readonly` stops callers from replacing a whole palette, but it does not reach the colors
 * inside. Both palettes are shared objects, and constants.ts copies its values out at load, so a
 * later write to an entry would not reach those groups.
 */
export const dsSemanticColors: { readonly light: DSSemanticColors; readonly dark: DSSemanticColors } = {
  light,
  dark,
}
