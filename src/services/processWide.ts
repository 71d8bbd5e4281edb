/** Small facts that screens of different areas share while the app runs. */
export const processWide: {
  /** The login screen is mounted. */
  $isLoginPage: boolean;
  /** The session-expired alert is open. */
  alertMessage: boolean;
  /** Called on every press of the centre tab, for a list that wants to start anew. None does today. */
  onTabChuHuoDanRestart?: () => void;
} = { $isLoginPage: false, alertMessage: false };
