import '@/platform/covered';
import '@/platform/taps';
import '@/platform/textBoxes';
import { registerRootComponent } from 'expo';
import { App } from '@/app/App';

registerRootComponent(App);
