/*
 * Puts the app's colours and font over React Navigation's default theme, and keeps the default
 * fonts where the app names no font family.
 */
import { DefaultTheme, type Theme } from '@react-navigation/native';
import { AppColor, fontFamily } from '@/components/ui/theme';

/**
 * The assertion holds because the theme calls this only when fontFamily is set.
 */
const font = (fontWeight: '400' | '600' | '700') => ({ fontFamily: fontFamily!, fontWeight });

export const navigationTheme: Theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    primary: AppColor.MianColor,
    text: AppColor.ColorB,
    background: AppColor.MainGrey,
  },
  fonts: fontFamily
    ? { regular: font('400'), medium: font('600'), bold: font('600'), heavy: font('700') }
    : DefaultTheme.fonts,
};
