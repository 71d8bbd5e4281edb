import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../ui/Text';
import { FilterMainRoute } from './FilterMainRoute';

jest.mock('../ui/Icon', () => ({ Icon: () => null }));

const Stack = createNativeStackNavigator();
const navigation = createNavigationContainerRef();

const Home = () => null;
const List = () => (
  <FilterMainRoute
    name="list"
    drawerName="drawer"
    filterOpen
    list={<Text>rows</Text>}
    drawer={<Text>cells</Text>}
  />
);

test('"back" closes an open filter drawer, and two at once leave the page', async () => {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="List" component={List} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const pop = () => {
    const { key, routes, index } = navigation.getRootState()!;
    navigation.dispatch({ type: 'POP', payload: { count: 1 }, source: routes[index].key, target: key });
  };
  const route = () => navigation.getCurrentRoute()?.name;
  await act(async () => navigation.dispatch({ type: 'NAVIGATE', payload: { name: 'List' } }));
  const open = () => act(async () => fireEvent.press(screen.getByText('筛选')));
  await open();
  expect(route()).toBe('drawer');
  await act(async () => pop());
  expect(route()).toBe('list');
  await open();
  await act(async () => {
    pop();
    pop();
  });
  expect(route()).toBe('Home');
});
