import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { Text } from '../ui/Text';
import { createTabPosition } from './tabPosition';
import { TabPager } from './TabPager';

test('a swipe brings a page to the front, and it stays there when the phone is turned', () => {
  const offset = createTabPosition('-50%');
  render(
    <TabPager offset={offset} titles={['按单', '按明细']}>
      <Text>documents</Text>
      <Text>lines</Text>
    </TabPager>,
  );
  const pager = screen.UNSAFE_getByType(ScrollView);
  const scroll = (x: number, width: number) =>
    fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x, y: 0 }, layoutMeasurement: { width } } });

  fireEvent(pager, 'layout', { nativeEvent: { layout: { width: 390 } } });
  scroll(390, 390);
  expect(offset.value).toBe('50%');
  // The wider window reaches the end of the pages sooner.
  scroll(350, 430);
  expect(offset.value).toBe('50%');
});
