import { I18n, type TranslateOptions } from 'i18n-js';
import { device } from '@/platform/device';
import { cn, en } from './catalogues';

export const ContentLanguage = { English: 'en', Hindi: 'hi' } as const;

export const Translator = new I18n(
  { en, cn },
  { locale: device.locale ?? 'cn', defaultLocale: 'cn', enableFallback: true },
);

/** What the translator answers for a key that no catalogue has. */
export const getTranslateIsMiss = (text = ''): boolean => /^\[missing ".+" translation\]$/.test(text);

/** The text of a key, or the key itself when there is none. A locale given here stays for later look-ups. */
export function t(key: string, options: TranslateOptions = {}): string {
  if (options.locale) Translator.locale = options.locale;
  const text = Translator.t(key, options);
  return getTranslateIsMiss(text) ? key : text;
}

export const Contents = t;
