/*
 * Defines the icon set as SVG path data on a 24 by 24 grid. `lineIcon` strokes its first path and
 * fills an optional second one, while `discIcon` cuts a mark out of a full disc. Shapes used more
 * than once, such as the circle, are strings to which further path data is appended. Each factory
 * call runs once, when the module loads, so an icon keeps its component identity across renders.
 */
import { discIcon, lineIcon } from './createIcon'

export type { IconComponent, IconProps } from './createIcon'

/**
 * Two half arcs of radius 8.5 around 12,12, from 3.5 to 20.5. With half the stroke of 1.75 added,
 * the ring reaches from about 2.6 to 21.4. It ends closed, and a mark appended to it must start
 * with an absolute `M`.
 */
const circle = 'M12 20.5a8.5 8.5 0 1 0 0-17 8.5 8.5 0 0 0 0 17Z'
/**
 * Builds a closed circle around x,y, starting at its lowest point. `dot(12, 12, 1.6)` starts at
 * 12,13.6, goes up 3.2 to 12,10.4 and returns. The default diameter of 2.2 is a little more than
 * the stroke width, so a dot does not look thinner than the line next to it.
 */
const dot = (x: number, y: number, r = 1.1) =>
  `M${x} ${y + r}a${r} ${r} 0 1 0 0-${2 * r} ${r} ${r} 0 0 0 0 ${2 * r}Z`
const sheet = 'M7 3.5h6.7L19 8.8v9.7a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2v-13a2 2 0 0 1 2-2ZM13.5 3.7V9H18.8'
/**
 * The board's outline is left open between x 9 and 15 at the top, exactly where the clip sits, so
 * no line runs through the clip.
 */
const clipboard =
  'M9 5H7a2 2 0 0 0-2 2v11.5a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V7a2 2 0 0 0-2-2h-2M10 3.5h4a1 1 0 0 1 1 1V6a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1V4.5a1 1 0 0 1 1-1Z'

// Directions
export const ChevronLeftIcon = lineIcon('m14.5 6-6 6 6 6')
/**
 * Even in lower case, the first `m` is absolute; the pairs after it are relative, giving 9.5,6
 * then 15.5,12 then 9.5,18. The height of 12 is half the grid, which `FullChevron` counts on when
 * it doubles the size.
 */
export const ChevronRightIcon = lineIcon('m9.5 6 6 6-6 6')
export const ChevronUpIcon = lineIcon('m6 14.5 6-6 6 6')
export const ChevronDownIcon = lineIcon('m6 9.5 6 6 6-6')
export const ChevronUpDownIcon = lineIcon('m8 9 4-4 4 4M8 15l4 4 4-4')
export const ArrowLeftIcon = lineIcon('M19.5 12h-15M11 5.5 4.5 12l6.5 6.5')
export const ArrowRightIcon = lineIcon('M4.5 12h15M13 5.5l6.5 6.5-6.5 6.5')
export const ArrowUpIcon = lineIcon('M12 19.5v-15M5.5 11 12 4.5l6.5 6.5')
export const ArrowDownIcon = lineIcon('M12 4.5v15M5.5 13l6.5 6.5 6.5-6.5')
export const ArrowUpDownIcon = lineIcon('M8 19V5M4.5 8.5 8 5l3.5 3.5M16 5v14M12.5 15.5 16 19l3.5-3.5')
export const ArrowUpRightIcon = lineIcon('M7 17 17 7M8.5 7H17v8.5')
export const ArrowDownLeftIcon = lineIcon('M17 7 7 17M15.5 17H7V8.5')
/**
 * The frame stays open from 10,6 to 18,14, leaving room for the arrow to pass through its corner.
 */
export const ExternalLinkIcon = lineIcon(
  'M14 4h6v6M20 4l-8.5 8.5M18 14v3.5a2.5 2.5 0 0 1-2.5 2.5h-9A2.5 2.5 0 0 1 4 17.5v-9A2.5 2.5 0 0 1 6.5 6H10',
)

// Actions
export const AddIcon = lineIcon('M12 5v14M5 12h14')
/**
 * The same bar as in `AddIcon`, so swapping one for the other leaves it in place.
 */
export const MinusIcon = lineIcon('M5 12h14')
export const CancelIcon = lineIcon('m6 6 12 12M18 6 6 18')
export const CheckIcon = lineIcon('m5 12.7 4.5 4.5L19 7.2')
/**
 * The lens has its centre at 10.75,10.75 and a radius of 6.75, so its edge lies at about 15.52 on
 * the diagonal. The handle starts at 15.6, where the strokes overlap and leave no gap.
 */
export const SearchIcon = lineIcon(
  'M10.75 17.5a6.75 6.75 0 1 0 0-13.5 6.75 6.75 0 0 0 0 13.5ZM15.6 15.6l4.9 4.9',
)
/**
 * The dots belong in the second, filled path; in the first they would be stroked as rings and look
 * larger.
 */
export const MoreIcon = lineIcon('', dot(5.5, 12, 1.6) + dot(12, 12, 1.6) + dot(18.5, 12, 1.6))
export const MenuIcon = lineIcon('M4 7h16M4 12h16M4 17h16')
export const EditIcon = lineIcon(
  'm4 20 1-4.3L16.1 4.6a2 2 0 0 1 2.8 0l.5.5a2 2 0 0 1 0 2.8L8.3 19 4 20ZM13.9 6.8l3.3 3.3',
)
export const TrashIcon = lineIcon(
  'M4.5 6.5h15M9.5 6.3V5A1.5 1.5 0 0 1 11 3.5h2A1.5 1.5 0 0 1 14.5 5v1.3M6.3 6.5l.8 11.7a2.5 2.5 0 0 0 2.5 2.3h4.8a2.5 2.5 0 0 0 2.5-2.3l.8-11.7M10.2 10.5v6M13.8 10.5v6',
)
/**
 * The front sheet is a closed shape, but the one behind is drawn only where it shows, because
 * strokes do not cover each other.
 */
export const CopyIcon = lineIcon(
  'M11 9h7a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2ZM5.8 15A1.9 1.9 0 0 1 4 13.1V6a2 2 0 0 1 2-2h7.1A1.9 1.9 0 0 1 15 5.8',
)
export const ClipboardIcon = lineIcon(clipboard)
export const ClipboardCheckIcon = lineIcon(`${clipboard}M9 13.6l2.2 2.2 3.9-4.2`)
export const ShareIcon = lineIcon(
  'M12 15V3.8M8 7.5l4-4 4 4M7 10.5H6a2 2 0 0 0-2 2v6a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-6a2 2 0 0 0-2-2h-1',
)
export const SendIcon = lineIcon('M20.5 3.5 14.7 20.3l-3.6-7.4-7.4-3.6L20.5 3.5ZM20.3 3.7l-9.2 9.2')
export const DownloadIcon = lineIcon(
  'M12 3.8V15M7.5 10.7 12 15.2l4.5-4.5M4 16v2a2.5 2.5 0 0 0 2.5 2.5h11A2.5 2.5 0 0 0 20 18v-2',
)
export const RefreshIcon = lineIcon('M19.7 10A8 8 0 1 0 20 12.8M20 4.8V10h-5.2')
/**
 * The second half of the chain is the first turned by 180 degrees: 10,13.6 becomes 14,10.4. A
 * change to one half needs the mirrored change in the other.
 */
export const LinkIcon = lineIcon(
  'M10 13.6a4 4 0 0 0 5.8.2l3-3a4 4 0 0 0-5.7-5.7l-1.2 1.2M14 10.4a4 4 0 0 0-5.8-.2l-3 3a4 4 0 0 0 5.7 5.7l1.2-1.2',
)
export const FilterIcon = lineIcon('M4 7.5h16M7 12h10M10 16.5h4')
/**
 * The tracks stop at the knobs. The upper knob, with its centre at 14.75 and a radius of 2.55,
 * spans 12.2 to 17.3, just where its track breaks off and resumes. Moving a knob means moving
 * these ends too.
 */
export const ControlsIcon = lineIcon(
  'M4 8h8.2M17.3 8H20M4 16h2.7M11.8 16H20M14.75 10.55a2.55 2.55 0 1 0 0-5.1 2.55 2.55 0 0 0 0 5.1ZM9.25 18.55a2.55 2.55 0 1 0 0-5.1 2.55 2.55 0 0 0 0 5.1Z',
)

// States
export const CheckCircleIcon = lineIcon(`${circle}M8.3 12.4l2.5 2.5 5-5.4`)
export const CancelCircleIcon = lineIcon(`${circle}M9.2 9.2l5.6 5.6M14.8 9.2l-5.6 5.6`)
export const AddCircleIcon = lineIcon(`${circle}M12 8.2v7.6M8.2 12h7.6`)
export const MinusCircleIcon = lineIcon(`${circle}M8.2 12h7.6`)
export const PlayCircleIcon = lineIcon(`${circle}M10.3 8.9v6.2l4.9-3.1-4.9-3.1Z`)
/**
 * The stem is stroked and the dot filled, which is why they are separate arguments.
 * `WarningCircleIcon` swaps them around, with the dot below the stem.
 */
export const InfoIcon = lineIcon(`${circle}M12 11.5V16`, dot(12, 8.2))
export const WarningCircleIcon = lineIcon(`${circle}M12 7.8v4.8`, dot(12, 15.8))
export const HelpIcon = lineIcon(
  `${circle}M9.6 9.6a2.45 2.45 0 1 1 3.6 2.3c-.8.4-1.2.8-1.2 1.6`,
  dot(12, 16.2),
)
export const WarningIcon = lineIcon(
  'M10.4 4.5 3 17.4a1.8 1.8 0 0 0 1.6 2.7h14.8a1.8 1.8 0 0 0 1.6-2.7L13.6 4.5a1.8 1.8 0 0 0-3.2 0ZM12 9.3v4.2',
  dot(12, 16.6),
)
/**
 * The cross is a closed outline, as a filled path ignores open strokes. Its arms are 1.9 wide with
 * round ends of radius 0.95, and its inner corners lie 0.95 × √2, about 1.34, from the centre: 12
 * − 1.34 = 10.66.
 */
export const CancelCircleFilledIcon = discIcon(
  'M12 10.66 14.09 8.57A.95.95 0 0 1 15.43 9.91L13.34 12 15.43 14.09A.95.95 0 0 1 14.09 15.43L12 13.34 9.91 15.43A.95.95 0 0 1 8.57 14.09L10.66 12 8.57 9.91A.95.95 0 0 1 9.91 8.57Z',
)
/**
 * One outline traces the whole plus. Two overlapping bars would not do: under the even-odd rule,
 * their shared centre would be filled again.
 */
export const AddCircleFilledIcon = discIcon(
  'M11.05 11.05V8.1a.95.95 0 0 1 1.9 0v2.95h2.95a.95.95 0 0 1 0 1.9h-2.95v2.95a.95.95 0 0 1-1.9 0v-2.95H8.1a.95.95 0 0 1 0-1.9Z',
)
export const MinusCircleFilledIcon = discIcon('M8.1 11.05h7.8a.95.95 0 0 1 0 1.9H8.1a.95.95 0 0 1 0-1.9Z')

// Money
export const PaymentIcon = lineIcon(
  'M5.5 6h13a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2ZM12 14.6a2.6 2.6 0 1 0 0-5.2 2.6 2.6 0 0 0 0 5.2Z',
  dot(6.9, 12, 0.95) + dot(17.1, 12, 0.95),
)
export const BalanceIcon = lineIcon(
  'M17.5 8V6a2 2 0 0 0-2-2H6a2.2 2.2 0 0 0-2.2 2.2v11.3A2.5 2.5 0 0 0 6.3 20h11.4a2.5 2.5 0 0 0 2.5-2.5v-7A2.5 2.5 0 0 0 17.7 8H6a2 2 0 0 1-2-1.4',
  dot(16.2, 14, 1.25),
)
export const CardIcon = lineIcon(
  'M6 5.5h12A2.5 2.5 0 0 1 20.5 8v8a2.5 2.5 0 0 1-2.5 2.5H6A2.5 2.5 0 0 1 3.5 16V8A2.5 2.5 0 0 1 6 5.5ZM3.5 10h17M7 14.5h3',
)
/**
 * The columns stand 3.8 apart, from 6.3 to 17.7, and so are centred on 12.
 */
export const BankIcon = lineIcon(
  'M12.8 3.9 19.6 7.5A.9.9 0 0 1 19.2 9.2H4.8A.9.9 0 0 1 4.4 7.5L11.2 3.9A1.7 1.7 0 0 1 12.8 3.9ZM6.3 9.5V16.5M10.1 9.5V16.5M13.9 9.5V16.5M17.7 9.5V16.5M4 20H20',
)
/**
 * The building is narrower than in `BankIcon` and its base ends at 10.6, which frees the lower
 * right for the bolt.
 */
export const BankLightningIcon = lineIcon(
  'M11 3.9 17.5 7.3A.9.9 0 0 1 17.1 9H3.6A.9.9 0 0 1 3.2 7.3L9.7 3.9A1.4 1.4 0 0 1 11 3.9ZM5.4 9.3V16M10.3 9.3V16M3.2 19.5H10.6M17.8 11.8 14.2 16.4H19.8L16.2 21',
)
export const LightningIcon = lineIcon('M13 3.5 5.5 13.5H11.4L11 20.5 18.5 10.5H12.6L13 3.5Z')
/**
 * The two inner curves come within 0.2 of each other at the centre, at 11.9 and 12.1, so their
 * strokes merge into a cross.
 */
export const PixIcon = lineIcon(
  'M13.4 4.1l6.5 6.5a2 2 0 0 1 0 2.8l-6.5 6.5a2 2 0 0 1-2.8 0l-6.5-6.5a2 2 0 0 1 0-2.8l6.5-6.5a2 2 0 0 1 2.8 0ZM6.2 8.5h1.4c.7 0 1.3.3 1.8.8L12 11.9l2.6-2.6c.5-.5 1.1-.8 1.8-.8h1.4M6.2 15.5h1.4c.7 0 1.3-.3 1.8-.8l2.6-2.6 2.6 2.6c.5.5 1.1.8 1.8.8h1.4',
)
export const PayoutIcon = lineIcon(`${circle}M9.2 14.8 14.8 9.2M10 9.2H14.8V14`)
/**
 * The arc has to span 10.5 units, slightly more than twice its radius of 5.2. SVG then scales the
 * radius up just enough, so a half circle is drawn.
 */
export const RefundIcon = lineIcon('M8.5 4.5 4.5 8.5l4 4M4.5 8.5h10a5.2 5.2 0 0 1 0 10.5H8')
export const ConvertIcon = lineIcon('M4.5 8.2h15M16 4.7l3.5 3.5-3.5 3.5M19.5 15.8h-15M8 12.3l-3.5 3.5L8 19.3')
export const CurrencyIcon = lineIcon(
  `${circle}M14.6 9.8c-.4-.8-1.4-1.3-2.6-1.3-1.5 0-2.6.7-2.6 1.8s1 1.5 2.6 1.8 2.6.7 2.6 1.8-1.1 1.7-2.6 1.7c-1.2 0-2.2-.5-2.6-1.3M12 7v1.5M12 15.6V17`,
)
export const CryptoIcon = lineIcon(`${circle}M12 7.8l3.7 2.1v4.2L12 16.2l-3.7-2.1V9.9L12 7.8Z`)
export const InvoiceIcon = lineIcon(`${sheet}M8.5 13h7M8.5 16.5h4.5`)
/**
 * The torn edge takes six steps whose widths add up to 13, the distance from 18.5 back to 5.5,
 * while their rises and falls cancel out. Steps with another total would make the closing line
 * slant.
 */
export const ReceiptIcon = lineIcon(
  'M5.5 20.5V5.5a2 2 0 0 1 2-2h9a2 2 0 0 1 2 2v15l-2.2-1.5-2.1 1.5-2.2-1.5-2.2 1.5-2.1-1.5-2.2 1.5ZM9 8.5h6M9 12.5h6',
)
export const SubscriptionIcon = lineIcon(
  'M4.5 11.5V11A4.5 4.5 0 0 1 9 6.5h10.5M16.5 3.5l3 3-3 3M19.5 12.5v.5a4.5 4.5 0 0 1-4.5 4.5H4.5M7.5 20.5l-3-3 3-3',
)
export const CouponIcon = lineIcon(
  'M17.5 6.5l-11 11M7.75 10.1a2.35 2.35 0 1 0 0-4.7 2.35 2.35 0 0 0 0 4.7ZM16.25 18.6a2.35 2.35 0 1 0 0-4.7 2.35 2.35 0 0 0 0 4.7Z',
)
export const ChartIcon = lineIcon('M5 19.5v-6M12 19.5v-15M19 19.5v-10')
export const ContactlessIcon = lineIcon(
  'M6 9.3a6 6 0 0 1 0 5.4M10.5 6.7a11.5 11.5 0 0 1 0 10.6M15 4a17 17 0 0 1 0 16',
)

// People and things
export const HomeIcon = lineIcon(
  'M5 10.2v7.6a2.2 2.2 0 0 0 2.2 2.2h9.6a2.2 2.2 0 0 0 2.2-2.2v-7.6M3.5 11.3l7.1-6.5a2.1 2.1 0 0 1 2.8 0l7.1 6.5M12 15.8V20',
)
export const PersonIcon = lineIcon(
  'M12 11.7a4.1 4.1 0 1 0 0-8.2 4.1 4.1 0 0 0 0 8.2ZM4.5 20.3c.6-3.5 3.6-5.8 7.5-5.8s6.9 2.3 7.5 5.8',
)
/**
 * The second person is drawn only on the right side, where the first does not hide it.
 */
export const PeopleIcon = lineIcon(
  'M9 11.5a3.6 3.6 0 1 0 0-7.2 3.6 3.6 0 0 0 0 7.2ZM2.8 19.7c.4-3.2 2.9-5.4 6.2-5.4s5.8 2.2 6.2 5.4M15.6 4.7a3.6 3.6 0 0 1 0 6.4M17.8 14.8c1.9.8 3.1 2.5 3.4 4.9',
)
/**
 * The awning's three scallops are 5.33, 5.34 and 5.33 wide, together the 16 units between x 20 and
 * 4.
 */
export const BusinessIcon = lineIcon(
  'M4 9.3 5.6 5.1A1.7 1.7 0 0 1 7.2 4h9.6a1.7 1.7 0 0 1 1.6 1.1L20 9.3a2.67 2.67 0 0 1-5.33 0 2.67 2.67 0 0 1-5.34 0A2.67 2.67 0 0 1 4 9.3ZM5.5 12.2v5.6A2.2 2.2 0 0 0 7.7 20h8.6a2.2 2.2 0 0 0 2.2-2.2v-5.6',
)
/**
 * The window is filled, since a stroked ring this small would nearly close up.
 */
export const RocketIcon = lineIcon(
  'M12 15.5 8.5 12C10.2 7 14 3.8 20.2 3.8 20.2 10 17 13.8 12 15.5ZM8.5 12H4l2.3-3.4 4.1-.4M12 15.5V20l3.4-2.3.4-4.1M6.3 15.6c-1.6.6-2.3 2.3-2.5 4.6 2.3-.2 4-.9 4.6-2.5',
  'M15.2 10.2a1.4 1.4 0 1 0 0-2.8 1.4 1.4 0 0 0 0 2.8Z',
)
export const ProductIcon = lineIcon(
  'M13 3.9l5.9 3.3a1.9 1.9 0 0 1 1 1.7v6.2a1.9 1.9 0 0 1-1 1.7L13 20.1a2 2 0 0 1-2 0l-5.9-3.3a1.9 1.9 0 0 1-1-1.7V8.9a1.9 1.9 0 0 1 1-1.7L11 3.9a2 2 0 0 1 2 0ZM4.5 7.9 12 12l7.5-4.1M12 12v8.2',
)
export const CalendarIcon = lineIcon(
  'M6.5 5.5h11A2.5 2.5 0 0 1 20 8v9.5a2.5 2.5 0 0 1-2.5 2.5h-11A2.5 2.5 0 0 1 4 17.5V8a2.5 2.5 0 0 1 2.5-2.5ZM4 10.3h16M8.2 3.5v4M15.8 3.5v4',
)
export const LocationIcon = lineIcon(
  'M12 20.7s6.8-5.5 6.8-10.8a6.8 6.8 0 0 0-13.6 0c0 5.3 6.8 10.8 6.8 10.8ZM12 12.4a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5Z',
)
export const MailIcon = lineIcon(
  'M6 5.5h12A2.5 2.5 0 0 1 20.5 8v8a2.5 2.5 0 0 1-2.5 2.5H6A2.5 2.5 0 0 1 3.5 16V8A2.5 2.5 0 0 1 6 5.5ZM4.2 7.2l6.5 5.1a2.1 2.1 0 0 0 2.6 0l6.5-5.1',
)
export const BellIcon = lineIcon(
  'M6.2 10.3a5.8 5.8 0 0 1 11.6 0v3.4l1.5 2.6a.8.8 0 0 1-.7 1.2H5.4a.8.8 0 0 1-.7-1.2l1.5-2.6v-3.4ZM9.8 20.3a2.5 2.5 0 0 0 4.4 0',
)
export const CameraIcon = lineIcon(
  'M8.4 6.5l1.1-1.7A1.8 1.8 0 0 1 11 4h2a1.8 1.8 0 0 1 1.5.8l1.1 1.7H18A2.5 2.5 0 0 1 20.5 9v8a2.5 2.5 0 0 1-2.5 2.5H6A2.5 2.5 0 0 1 3.5 17V9A2.5 2.5 0 0 1 6 6.5h2.4ZM12 16.1a3.4 3.4 0 1 0 0-6.8 3.4 3.4 0 0 0 0 6.8Z',
)
/**
 * Three corner squares and a few loose strokes suggest a code; it holds no data to scan.
 */
export const QrCodeIcon = lineIcon(
  'M5 4h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1ZM15 4h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1ZM5 14h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1H5a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1ZM14 14.2h2.5v2.5M20 14.2v2.3M14 20v-.2M17 20h3v-.3',
)
export const TorchIcon = lineIcon('M13.2 3.5 5.5 13.6h5.8l-.6 6.9 7.8-10.2h-5.9l.6-6.8Z')
export const SparkleIcon = lineIcon(
  'M11 4.5l1.7 4.6a3 3 0 0 0 1.7 1.7l4.6 1.7-4.6 1.7a3 3 0 0 0-1.7 1.7L11 20.5l-1.7-4.6a3 3 0 0 0-1.7-1.7L3 12.5l4.6-1.7a3 3 0 0 0 1.7-1.7L11 4.5ZM18.5 3.2v4M16.5 5.2h4',
)

// Settings and safety
export const SettingsIcon = lineIcon(
  'M10.21 5.54 10.48 3.13A9 9 0 0 1 13.52 3.13L13.79 5.54A6.7 6.7 0 0 1 15.3 6.17L17.2 4.65A9 9 0 0 1 19.35 6.8L17.83 8.7A6.7 6.7 0 0 1 18.46 10.21L20.87 10.48A9 9 0 0 1 20.87 13.52L18.46 13.79A6.7 6.7 0 0 1 17.83 15.3L19.35 17.2A9 9 0 0 1 17.2 19.35L15.3 17.83A6.7 6.7 0 0 1 13.79 18.46L13.52 20.87A9 9 0 0 1 10.48 20.87L10.21 18.46A6.7 6.7 0 0 1 8.7 17.83L6.8 19.35A9 9 0 0 1 4.65 17.2L6.17 15.3A6.7 6.7 0 0 1 5.54 13.79L3.13 13.52A9 9 0 0 1 3.13 10.48L5.54 10.21A6.7 6.7 0 0 1 6.17 8.7L4.65 6.8A9 9 0 0 1 6.8 4.65L8.7 6.17A6.7 6.7 0 0 1 10.21 5.54ZM12 14.8a2.8 2.8 0 1 0 0-5.6 2.8 2.8 0 0 0 0 5.6Z',
)
export const LockIcon = lineIcon(
  'M7.2 10.5h9.6a2.2 2.2 0 0 1 2.2 2.2v5.6a2.2 2.2 0 0 1-2.2 2.2H7.2A2.2 2.2 0 0 1 5 18.3v-5.6a2.2 2.2 0 0 1 2.2-2.2ZM8 10.3V7.5a4 4 0 0 1 8 0v2.8M12 14.5v2',
)
export const EyeIcon = lineIcon(
  'M3 12.7a1.5 1.5 0 0 1 0-1.4C4.6 8 7.9 5.8 12 5.8s7.4 2.2 9 5.5a1.5 1.5 0 0 1 0 1.4c-1.6 3.3-4.9 5.5-9 5.5s-7.4-2.2-9-5.5ZM12 14.9a2.9 2.9 0 1 0 0-5.8 2.9 2.9 0 0 0 0 5.8Z',
)
/**
 * The outline of `EyeIcon`, interrupted where the slash crosses it. In `-3.900.9` the second point
 * begins a new number, so the arc moves by −3.9 and 0.9 and ends at 12,18.2, the lowest point of
 * the open eye.
 */
export const EyeOffIcon = lineIcon(
  'M9.6 6.1A11 11 0 0 1 12 5.8c4.1 0 7.4 2.2 9 5.5a1.5 1.5 0 0 1 0 1.4 9.5 9.5 0 0 1-2 2.7M15.9 17.3a10.6 10.6 0 0 1-3.900.9c-4.1 0-7.4-2.2-9-5.5a1.5 1.5 0 0 1 0-1.4 9.7 9.7 0 0 1 3.4-3.9M10 10a2.9 2.9 0 0 0 4 4M4.5 4.5l15 15',
)
