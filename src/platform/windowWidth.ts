import { Dimensions } from 'react-native';

/** A larger screen shows more of a page, not a larger page. */
const widestPhone = 480;

/** Width of the window at start, as far as sizes grow with it. */
export const windowWidth = Math.min(Dimensions.get('window').width, widestPhone);
