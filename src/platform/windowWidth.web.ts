import { Dimensions, type ScaledSize } from 'react-native';

/**
 * The page's style sheet keeps the app in a column. The toolkit measures the whole browser window, so the column's
 * width is put in its place before anyone else reads it. A picture may cover more than the column.
 */
function narrow(window: ScaledSize) {
  window.width = (document.getElementById('root') ?? document.body).offsetWidth;
}

narrow(Dimensions.get('window'));
Dimensions.addEventListener('change', ({ window }: { window: ScaledSize }) => narrow(window));

export const windowWidth = Dimensions.get('window').width;
