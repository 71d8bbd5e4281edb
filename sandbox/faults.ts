import { setTimeout as wait } from 'node:timers/promises';

/** What can go wrong on request. */
export const faultKinds = {
  delay: '答复延迟',
  expired: '登录已过期',
  error: '服务器异常（500）',
  text: '答复不是 JSON',
  norows: '答复没有 rows',
  lean: '答复只有最少的内容',
  unusual: '单号只有数字，没有税率，附件以别名存放',
} as const;

type FaultKind = keyof typeof faultKinds;

interface Fault {
  kind: FaultKind;
  /** Part of the path with its query; every request when empty. */
  path: string;
  /** Requests that it still hits; all when absent. */
  times?: number;
  /** Length of a delay. */
  ms: number;
}

export class Faults {
  active: Fault[] = [];

  add({ kind, path = '', times, ms }: Record<string, string | undefined>) {
    if (!kind || !(kind in faultKinds)) throw new Error(`Unknown fault "${kind}"`);
    this.active.push({
      kind: kind as FaultKind,
      path,
      times: Number(times) || undefined,
      ms: Number(ms) || 2000,
    });
  }

  clear() {
    this.active = [];
  }

  /** Waits out the delays that hit a request, and tells what else does. */
  async strike(path: string): Promise<Set<FaultKind>> {
    const hits = this.active.filter((fault) => path.includes(fault.path));
    hits.forEach((fault) => {
      if (fault.times !== undefined) fault.times--;
    });
    this.active = this.active.filter(({ times }) => times !== 0);
    await wait(hits.reduce((sum, { kind, ms }) => sum + (kind === 'delay' ? ms : 0), 0));
    return new Set(hits.map(({ kind }) => kind));
  }
}
