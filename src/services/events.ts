export interface ToastMessage {
  text?: string;
  type?: 'success' | 'error' | 'warning' | 'info';
  /** Milliseconds; 2000 when absent. */
  duration?: number;
}

interface Events {
  ShowToast: ToastMessage;
  ToggleLoading: { visible: boolean };
  AppUpgrade: { visible: boolean };
  /** A waybill number that the courier scan has read, and the document that it is for. */
  code: { code: string; BillPage: string; BillID: string };
  /** The ERP server has taken a change, on the path with its query, or may have: what shows it is out of date. */
  Written: string;
  /** The same, where the change has made a new record. */
  Created: string;
  /** A change has left for the ERP server. */
  Sent: undefined;
  /** The user has been told of something that others have done. */
  Noticed: undefined;
  /** The user has logged out, or the session has expired. */
  SessionEnded: undefined;
  /** The session has ended or goes on as another account: what was kept of the user must go. */
  UserChanged: undefined;
  /** In a browser: the navigator starts over with these pages. */
  StackStarted: { name: string; params?: object }[];
}

type Listener<T> = (payload: T) => void;

class Emitter<Map> {
  private listeners: { [K in keyof Map]?: Listener<Map[K]>[] } = {};

  addListener<K extends keyof Map>(name: K, listener: Listener<Map[K]>): () => void {
    (this.listeners[name] ??= []).push(listener);
    return () => {
      this.listeners[name] = this.listeners[name]?.filter((other) => other !== listener);
    };
  }

  emit<K extends keyof Map>(name: K, payload: Map[K]): void {
    this.listeners[name]?.forEach((listener) => listener(payload));
  }
}

export const AppEvents = new Emitter<Events>();

export const $ShowToast = (message: ToastMessage) => AppEvents.emit('ShowToast', message);
export const $ToggleLoading = (state: { visible: boolean }) => AppEvents.emit('ToggleLoading', state);
export const $AppUpgrade = (state: { visible: boolean }) => AppEvents.emit('AppUpgrade', state);
