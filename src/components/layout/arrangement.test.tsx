import { act, render, screen } from '@testing-library/react-native';
import { getItem_Ls, remove_Ls, setItem_Ls } from '@/services/storage';
import { Text } from '../ui/Text';
import { arrange, arrangementOf, useArranged, type LayoutEntry } from './arrangement';

/** Brings the page back into view. */
let mockFocus: () => void;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect(effect: () => void) {
    mockFocus = effect;
    jest.requireActual('react').useEffect(effect, [effect]);
  },
}));

const entry = (key: string, name = key, rest?: object) => ({ key, name, show: true, fixed: true, ...rest });
const texts = (entries: readonly LayoutEntry[]) =>
  entries.map(({ name, show }) => (show ? name : `(${name})`)).join(' ');

const builtIn = [entry('A'), entry('B'), entry('C', '币种'), entry('C', '币种说明'), entry('', '合计')];
const [A, B, C1, C2, sum] = builtIn;
const hidden = { show: false };

test.each<[string, unknown, readonly LayoutEntry[], string]>([
  ['nothing', null, builtIn, 'A B 币种 币种说明 合计'],
  ['something unreadable', { key: 'danju' }, builtIn, 'A B 币种 币种说明 合计'],
  [
    'entries that share a key or have none',
    arrangementOf([sum, { ...C2, ...hidden }, A, C1, B]),
    builtIn,
    '合计 (币种说明) A 币种 B',
  ],
  [
    'a whole copy, as earlier versions stored it',
    [
      { ...B, component: 'text', selectItem: null, index: 1 },
      { ...A, ...hidden },
    ],
    [A, B],
    'B (A)',
  ],
  [
    'an entry that came later, one that has gone and one with a new name',
    arrangementOf([B, { ...A, ...hidden }, entry('Gone')]),
    [entry('First'), entry('A', '新名'), entry('Later'), B],
    'First B (新名) Later',
  ],
])('%s is laid over the definition', (_, stored, entries, expected) => {
  expect(texts(arrange(entries, JSON.parse(JSON.stringify(stored))))).toBe(expected);
});

test('what the user has arranged shows when he comes back, under labels that came late too', async () => {
  const Names = ({ entries }: { entries: LayoutEntry[] }) => (
    <Text testID="names">{texts(useArranged(entries, 'HEAD'))}</Text>
  );
  const shown = () => screen.getByTestId('names').props.children;
  const comeBack = () => act(async () => mockFocus());
  const { rerender } = render(<Names entries={[A, B]} />);
  await act(async () => undefined);
  expect(shown()).toBe('A B');

  await setItem_Ls('HEAD', arrangementOf([B, A]));
  await comeBack();
  expect(shown()).toBe('B A');
  rerender(<Names entries={[A, entry('B', '品牌')]} />);
  expect(shown()).toBe('品牌 A');

  await remove_Ls('HEAD');
  await comeBack();
  expect(shown()).toBe('A 品牌');
  expect(await getItem_Ls('HEAD')).toBeNull();
});
