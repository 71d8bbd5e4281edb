import { configureStore, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import type { PickedFile } from '@/platform/documentPicker';
import type { PickedAsset } from '@/platform/mediaPicker';
import { login } from './login';

/** What the user has picked for the open feedback or complaint form. */
interface PickedFiles {
  image: PickedAsset[];
  video: Pick<PickedAsset, 'uri' | 'fileName'>[];
  file: PickedFile[];
}

const noFiles: PickedFiles = { image: [], video: [], file: [] };

const file = createSlice({
  name: 'file',
  initialState: noFiles,
  reducers: {
    /** Each field comes as a list or as its JSON text. */
    setFileStatus(state, { payload }: PayloadAction<{ [K in keyof PickedFiles]?: PickedFiles[K] | string }>) {
      for (const kind of ['image', 'video', 'file'] as const) {
        const value = payload[kind];
        if (value !== undefined) state[kind] = typeof value === 'string' ? JSON.parse(value) : value;
      }
    },
  },
  extraReducers: (end) => end.addCase(login.actions.cleared, () => noFiles),
});

const mainAccount = { UserNo: '', MainUserNo: '' };

/** The main account, while the session is that of a sub-account. */
const lastInfo = createSlice({
  name: 'Last_info',
  initialState: mainAccount,
  reducers: {
    setLast_info: (state, { payload }: PayloadAction<{ UserNo?: string; MainUserNo?: string }>) => ({
      ...state,
      ...payload,
    }),
    setLast_Logout: () => mainAccount,
  },
  extraReducers: (end) => end.addCase(login.actions.cleared, () => mainAccount),
});

/** Pending approvals, shown on the home header. */
const homeImCount = createSlice({
  name: 'HomeImCount',
  initialState: 0,
  reducers: { setHomeImCount: (_, { payload }: PayloadAction<number>) => payload },
});

export const store = configureStore({
  reducer: {
    login: login.reducer,
    file: file.reducer,
    Last_info: lastInfo.reducer,
    HomeImCount: homeImCount.reducer,
  },
});

export type State = ReturnType<typeof store.getState>;

export const { setFileStatus } = file.actions;
export const { setLast_info, setLast_Logout } = lastInfo.actions;
export const { setHomeImCount } = homeImCount.actions;

export const useAppDispatch = useDispatch.withTypes<typeof store.dispatch>();

/** Reads one slice; the component is drawn again when that slice changes. */
export function useSlice<K extends keyof State>(name: K): State[K] {
  return useSelector((state: State) => state[name]);
}

export const useUser = () => useSlice('login');
