import { createContext, useCallback, useEffect, useMemo, useState, type ReactNode } from 'react';
import { APPLANGUAGE, readItem, setItem_Ls } from '@/services/storage';
import { ContentLanguage, Translator } from '@/services/translation';

export const LocalizationAppContext = createContext({
  language: ContentLanguage.English as string,
  setLanguageInApp: (_code: string): void => undefined,
});

/** The interface language, kept across starts. */
export function LocalizationProvider({ children }: { children: ReactNode }) {
  const [language, setLanguage] = useState<string>(ContentLanguage.English);
  const setLanguageInApp = useCallback((code: string) => {
    setItem_Ls(APPLANGUAGE, code).catch(() => undefined);
    Translator.locale = code;
    setLanguage(code);
  }, []);
  useEffect(() => {
    readItem(APPLANGUAGE).then((code) => {
      if (code && typeof code === 'string') setLanguageInApp(code);
    });
  }, [setLanguageInApp]);
  const value = useMemo(() => ({ language, setLanguageInApp }), [language, setLanguageInApp]);
  return <LocalizationAppContext value={value}>{children}</LocalizationAppContext>;
}
