import { AppColor, fontFamily, fontSizeMap, radius, space } from '@/components/ui/theme';

/** How the articles' plain HTML looks. */
export const articleStyle = {
  baseStyle: { fontFamily, fontSize: fontSizeMap.md, lineHeight: 27, color: '#222a35' },
  tags: {
    h1: { marginTop: 0, marginBottom: space.sm, fontSize: fontSizeMap['2xl'], lineHeight: 34 },
    h2: { marginTop: 28, marginBottom: space.sm, fontSize: fontSizeMap.lg, lineHeight: 28 },
    h3: { marginTop: space.lg, marginBottom: space.xs, fontSize: fontSizeMap.md, lineHeight: 26 },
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
