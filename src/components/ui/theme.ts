import { Platform, type ViewStyle } from 'react-native';
import { windowWidth } from '@/platform/windowWidth';

export const AppColor = {
  /** The main blue: primary buttons, links, selected tabs, key figures. */
  MianColor: 'rgb(0,102,255)',
  MianColor2: 'rgba(224,236,252,1)',
  MianColor5: '#fdfdfd',
  LightMain: 'rgba(0,102,255,.2)',
  LightMainCenter: 'rgba(184,212,255,0.2)',
  ColorW: '#fff',
  ColorB: '#000',
  /** Secondary text. */
  Color6: '#666',
  /** Hints, labels, inactive icons. */
  ColorGrey: 'rgb(153,153,153)',
  placeholderGrey: '#d8dadc',
  /** Dividers and borders. */
  LightGrey: 'rgba(153,153,153,.3)',
  LightGreyBackground: 'rgba(153,153,153,.1)',
  /** Background of every page. */
  MainGrey: 'rgb(246,246,246)',
  HouQinMain: 'rgb(247,247,247)',
  checkGrey: 'rgba(249,249,249,1)',
  /** Hairlines under headers and around quiet buttons. */
  borderColor: '#e8eaec',
  colorRed: 'rgb(255,0,0)',
  LightRed: 'rgba(255,0,0,0.1)',
  colorGreen: '#07c160',
  colorYellow: '#e1a54e',
  colorPopular: '#7777dd',
  TP: 'transparent',
  mask: 'rgba(0,0,0,.5)',
  RealtimeData: { HomeRed: '#d95c61', HomeGreen: '#07c160', HomeBg: 'rgba(171,172,173,.2)' },
} as const;

/** The colours that texts are read in, by their meaning. The palette's green and yellow are too pale for that. */
export const ink = {
  plain: AppColor.ColorB,
  quiet: AppColor.Color6,
  /** For prompts and what is switched off: paler than an entry, but still to be read. */
  hint: '#737373',
  blue: AppColor.MianColor,
  /** On the pale blue. */
  deepBlue: '#0052cc',
  red: AppColor.colorRed,
  green: '#06793c',
  orange: '#9a5b00',
  white: AppColor.ColorW,
} as const;

const designWidth = 375;

/** A length of the design, drawn for a screen 375 points wide, on this screen. */
export const px2dp = (length: number) => (length * windowWidth) / designWidth;

export const FontScale = {
  tabBarStyle: Platform.OS === 'ios' ? { height: 70, paddingBottom: 18 } : { height: 60, paddingBottom: 10 },
};

export { fontFamily } from '@/platform/font';

export const fontSizeMap = {
  '2xs': 10,
  xs: 12,
  sm: 14,
  md: 16,
  lg: 18,
  xl: 20,
  '2xl': 24,
  '3xl': 30,
  '4xl': 36,
  '5xl': 48,
  '6xl': 60,
} as const;

export type FontSize = keyof typeof fontSizeMap | number;

export const getFontSize = (size: FontSize): number =>
  typeof size === 'number' ? size : (fontSizeMap[size] ?? fontSizeMap.md);

/** Distances between and inside boxes. */
export const space = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24 } as const;
/** From the screen's side to a card, from the card's side to its texts, and from the screen's side to those. */
export const edge = { card: 10, inside: 15, text: 25 } as const;
/** The least width and height of what a finger has to hit. */
export const finger = 44;
export const radius = { sm: 4, md: 6, lg: 10, pill: 999 } as const;

/** For a row that scrolls sideways: a browser would take a swipe at its end for "back". */
export const keepsSwipes = { overscrollBehaviorX: 'contain' } as ViewStyle;
