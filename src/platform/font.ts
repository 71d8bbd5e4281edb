import { Platform } from 'react-native';

/**
 * Browsers take the page's. On Android the app brings its letters and figures along (`app.config.ts`): react-native 0.88.2 measures
 * a text in the system's own font, and phones that draw it in their owner's would leave out its end.
 */
export const fontFamily = Platform.select({ web: 'inherit', android: 'Roboto' });
