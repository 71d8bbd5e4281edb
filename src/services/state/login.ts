import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { textOf } from '../format';

export type Role = 'admin' | 'bus' | 'pur' | 'houqin' | 'finance' | 'puradmin' | 'busadmin';

/** The session: the fields of the login reply over these. */
export interface UserInfo {
  app_token: string;
  UserName: string;
  /** Derived from the post; a post outside the table keeps its own text. */
  role: Role | (string & {});
  phone: string;
  app_userid: string;
  app_companyid: string;
  app_groupid: string;
  /** Messaging and push identity: a prefix, "_" and the user id. */
  app_channel: string;
  /** The user's post as the server names it. */
  app_role?: string;
  app_domain?: string;
  ssl_app?: string;
  /** Address of the ERP server that knows him. */
  server?: string;
  Msg?: string;
}

export type LoginReply = Partial<UserInfo>;

export const emptyUser: UserInfo = {
  app_token: '',
  UserName: '',
  role: 'admin',
  phone: '',
  app_userid: '',
  app_companyid: '',
  app_groupid: '',
  app_channel: '',
};

export const appRoleMap: Record<string, Role> = {
  经理: 'admin',
  业务: 'bus',
  采购: 'pur',
  后勤: 'houqin',
  财务: 'finance',
  采购经理: 'puradmin',
  业务经理: 'busadmin',
};

export const login = createSlice({
  name: 'login',
  initialState: emptyUser,
  reducers: {
    /** A server may say nothing by null, and give numbers for texts. */
    merged: (user, { payload }: PayloadAction<{ [Field in keyof UserInfo]?: unknown }>) => ({
      ...user,
      ...Object.fromEntries(Object.entries(payload).map(([field, value]) => [field, textOf(value)])),
    }),
    cleared: () => emptyUser,
  },
});
