import { AppColor, fontFamily, fontSizeMap, radius, space } from '@/components/ui/theme';

const look = {
  baseStyle: { fontFamily, fontSize: fontSizeMap.md, color: '#222a35' },
  tags: {
    // Its letters need more than the lines around it.
    h1: { marginTop: 0, marginBottom: space.sm, fontSize: fontSizeMap['2xl'], lineHeight: undefined },
    h2: { marginTop: 28, marginBottom: space.sm, fontSize: fontSizeMap.lg },
    h3: { marginTop: space.lg, marginBottom: space.xs, fontSize: fontSizeMap.md },
    p: { marginTop: 0, marginBottom: space.md },
    ul: { marginTop: 0, marginBottom: space.md, paddingLeft: 24 },
    ol: { marginTop: 0, marginBottom: space.md, paddingLeft: 24 },
    li: { marginBottom: space.xs },
    a: { color: AppColor.MianColor, textDecorationLine: 'none' },
    img: { borderRadius: radius.lg },
    blockquote: {
      marginHorizontal: 0,
      marginVertical: space.md,
      paddingHorizontal: space.lg,
      paddingVertical: space.md,
      borderRadius: radius.lg,
      backgroundColor: AppColor.LightMainCenter,
    },
  },
  classes: { steward: { alignItems: 'center', marginTop: 48 } },
} as const;

const airy = { ...look, baseStyle: { ...look.baseStyle, lineHeight: 27 } };

/** How an article's HTML looks. One that brings sizes of its own has the lines that its letters need. */
export const articleStyle = (html: string) => (/\bfont(-size)?\s*:/i.test(html) ? look : airy);
