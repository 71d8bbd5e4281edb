import { registerRootComponent } from 'expo';
import '@/platform/windowWidth';
import { App } from '@/app/App';

registerRootComponent(App);
