import { render } from '@testing-library/react-native';
import { Text } from '../ui/Text';
import { CustomScrollFlatlist } from './CustomScrollFlatlist';

test('two rows with one id are both shown', () => {
  const rows = [
    { id: 1, name: '甲' },
    { id: 1, name: '乙' },
  ];
  const unused = jest.fn();
  const pages = {
    ...{ rows, total: 2, currentPage: 1, asked: undefined, judgedEmpty: false, retry: undefined },
    ...{ reload: unused, setCurrentPage: unused },
  };
  const { getByText } = render(
    <CustomScrollFlatlist pages={pages} ListItem={({ item }) => <Text>{item.name}</Text>} />,
  );
  getByText('甲');
  getByText('乙');
});
