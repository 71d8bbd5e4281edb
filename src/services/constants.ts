import { device } from '@/platform/device';
import { documentsFolder } from '@/platform/files';
import { $ShowToast } from './events';
import { settings } from './settings';

export const AppName = 'Tessary';
export const AppVersion = device.version;
export const AppLogo = require('../../assets/logoDefault.png') as number;
export const AppSlogan = settings.slogan;
export const AppCopyright = `${settings.copyright} - ${new Date().getFullYear()}`;
export const AppCompany = settings.company;

/** The paths of files and pictures that the server returns complete these two. */
export const ErpWebSite = settings.erpWebSite;
export const CrmFileWebSite = settings.crmFileWebSite;

/** The privacy policy, the user agreement, and the help page that stands in for others. */
export const agreementPage = (name: 'index' | 'user' | 'help') =>
  `${ErpWebSite}skins/Pravelle/agreement/${name}.aspx`;

/** Downloads and exports lie here, each kind in its own subfolder. */
export const AppDownPath = `${documentsFolder}com.Ombrix.Tessary/`;

export const iosUrl = settings.appStorePage;
export const AppErrorText = '正在内测，稍后上线。';

/** Runs the action of a feature that is open. One that isn't is refused: its action stands there for the day it opens. */
export function showError(action?: () => void, enabled = false, text = AppErrorText): void {
  if (enabled) action?.();
  else $ShowToast({ type: 'error', text });
}
