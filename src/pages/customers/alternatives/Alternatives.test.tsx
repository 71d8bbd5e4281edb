import { fireEvent, render, screen } from '@testing-library/react-native';
import { usePageParams } from '@/services/navigation';
import TiDai from './Alternatives';

jest.mock('@/services/navigation');

test('parts of several groups are compared as long as one of them is marked', async () => {
  jest.mocked(usePageParams).mockReturnValue({ grouped: true });
  await render(<TiDai />);
  for (const part of ['TS4054', 'TS4056']) {
    fireEvent.press(await screen.findByLabelText(`${part}的替代型号`));
  }
  const mark = (place: number) => fireEvent.press(screen.getAllByText('+ 对比')[place]);
  mark(0);
  mark(4);
  expect(screen.getByText('对比')).toBeTruthy();
  mark(0);
  expect(screen.getByText('对比')).toBeTruthy();
  mark(4);
  expect(screen.queryByText('对比')).toBeNull();
});
