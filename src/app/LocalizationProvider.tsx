import { createContext, useCallback, useEffect, useMemo, useState, type ReactNode } from 'react';
import { APPLANGUAGE, readItem, setItem_Ls } from '@/services/storage';
import type { ContentLanguage } from '@/services/translation';

const english: typeof ContentLanguage.English = 'en';

export const LocalizationAppContext = createContext({
  language: english as string,
  setLanguageInApp: (_code: string): void => undefined,
});

/** The interface language, kept across starts. */
export function LocalizationProvider({ children }: { children: ReactNode }) {
  const [language, setLanguage] = useState<string>(english);
  const setLanguageInApp = useCallback((code: string) => {
    setItem_Ls(APPLANGUAGE, code).catch(() => undefined);
    setLanguage(code);
    // The package is heavy, and nothing at the start is translated.
    import('@/services/translation')
      .then(({ Translator }) => (Translator.locale = code))
      .catch(() => undefined);
  }, []);
  useEffect(() => {
    readItem(APPLANGUAGE).then((code) => {
      if (code && typeof code === 'string') setLanguageInApp(code);
    });
  }, [setLanguageInApp]);
  const value = useMemo(() => ({ language, setLanguageInApp }), [language, setLanguageInApp]);
  return <LocalizationAppContext value={value}>{children}</LocalizationAppContext>;
}
