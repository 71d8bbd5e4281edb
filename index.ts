import '@/platform/covered';
import { registerRootComponent } from 'expo';
import { App } from '@/app/App';

registerRootComponent(App);
