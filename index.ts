// These come first: what they change of a browser has to be so before the app begins. Phones need none of it.
import '@/platform/covered';
import '@/platform/taps';
import '@/platform/textBoxes';
import { registerRootComponent } from 'expo';
import { App } from '@/app/App';

registerRootComponent(App);
