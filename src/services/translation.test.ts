import { getTranslateIsMiss, t } from './translation';

test("the app's own texts come back unchanged under every language", () => {
  for (const locale of ['zh-CN', 'en', 'hi']) {
    for (const text of ['昨天', '加载中...', '优先级: 高']) expect(t(text, { locale })).toBe(text);
  }
});

test('a language given once stays', () => {
  t('昨天', { locale: 'en' });
  expect(t('common.hello', { name: '王工' })).toBe('Hello 王工');
  t('昨天', { locale: 'zh-CN' });
  expect(t('common.cancel')).toBe('取消');
});

test.each([undefined, '', '昨天', '[missing "" translation]'])('%j is no missing-text marker', (text) => {
  expect(getTranslateIsMiss(text)).toBe(false);
});
