/**
 * In some browsers, a page that another one covers has no size until it is seen again. Its views needn't hear of that:
 * each would be measured, and many drawn anew, twice.
 */
const ofWhatIsSeen = (Observer: typeof ResizeObserver) =>
  class extends Observer {
    private readonly known: WeakMap<Element, string>;

    constructor(callback: ResizeObserverCallback) {
      const known = new WeakMap<Element, string>();
      super((entries, observer) => {
        const changed = entries.filter(({ target, contentRect: { width, height } }) => {
          const size = `${width} ${height}`;
          if (known.get(target) === size) return false;
          if (known.has(target) && !width && !target.getClientRects().length) return false;
          known.set(target, size);
          return true;
        });
        if (changed.length) callback(changed, observer);
      });
      this.known = known;
    }

    observe(target: Element, options?: ResizeObserverOptions) {
      this.known.delete(target);
      super.observe(target, options);
    }
  };

if ('ResizeObserver' in globalThis) globalThis.ResizeObserver = ofWhatIsSeen(ResizeObserver);
