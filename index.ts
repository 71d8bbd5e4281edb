import '@/platform/covered';
import '@/platform/doubleTap';
import { registerRootComponent } from 'expo';
import { App } from '@/app/App';

registerRootComponent(App);
