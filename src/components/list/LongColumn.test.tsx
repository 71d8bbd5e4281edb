import { render, screen } from '@testing-library/react-native';
import { ListMenu } from '../ui/Card';
import { Text } from '../ui/Text';
import { ScrollWindowContext, type ScrollWindow } from './scrollWindow';

const window: ScrollWindow = { watch: () => () => undefined };

test.each([
  [2000, 12],
  [20, 20],
])('of %i rows in a page that scrolls, %i are mounted at first', (rows, mounted) => {
  render(
    <ListMenu>
      {Array.from({ length: rows }, (_, place) => (
        <Text key={place}>{`row ${place}`}</Text>
      ))}
    </ListMenu>,
    { wrapper: ({ children }) => <ScrollWindowContext value={window}>{children}</ScrollWindowContext> },
  );
  expect(screen.getAllByText(/^row/)).toHaveLength(mounted);
});
