import * as SplashScreen from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { LogBox, Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { GestureRoot } from '@/platform/GestureRoot';
import { UpdateClient, UpdateProvider } from '@/services/hotUpdate';
import { store } from '@/services/state';
import { ErrorHandler } from './ErrorHandler';
import { LocalizationProvider } from './LocalizationProvider';
import { MainRoutes } from './MainRoutes';
import { AppUpgrade } from './overlays/AppUpgrade';
import { Loading } from './overlays/Loading';
import { ToastHost } from './overlays/ToastHost';

LogBox.ignoreAllLogs();

export function App() {
  useEffect(() => {
    // A browser has no database to open.
    if (Platform.OS !== 'web') openSavedFilters();
  }, []);
  return (
    <SafeAreaProvider>
      <LocalizationProvider>
        <Provider store={store}>
          <ErrorHandler>
            <UpdateProvider value={UpdateClient}>
              <Index />
            </UpdateProvider>
          </ErrorHandler>
          <ToastHost />
          <Loading />
          <AppUpgrade />
        </Provider>
      </LocalizationProvider>
    </SafeAreaProvider>
  );
}

/** The first list that needs the database opens it again, should it fail here. */
async function openSavedFilters() {
  try {
    const { savedFilters } = await import('@/services/savedFilters');
    await savedFilters.open();
  } catch (error) {
    console.log('SQLite open failed', error);
  }
}

function Index() {
  useEffect(() => {
    SplashScreen.hide();
  }, []);
  return (
    <GestureRoot>
      <StatusBar style="dark" animated />
      <MainRoutes />
    </GestureRoot>
  );
}
