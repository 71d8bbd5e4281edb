/**
 * Where no style lets a text box grow with its text, its number of lines does. A box with a height of its own keeps that.
 */
function fit(box: HTMLTextAreaElement) {
  if (!box.parentElement) return;
  const { lineHeight, fontSize, paddingTop, paddingBottom } = getComputedStyle(box);
  const line = parseFloat(lineHeight) || 1.4 * parseFloat(fontSize);
  // In a column, WebKit would leave it the room that is over, however many lines it has.
  if (getComputedStyle(box.parentElement).flexDirection === 'column') box.style.flexBasis = 'auto';
  box.rows = 1;
  box.rows = Math.ceil((box.scrollHeight - parseFloat(paddingTop) - parseFloat(paddingBottom)) / line);
}

if (!CSS.supports('field-sizing', 'content')) {
  addEventListener('input', ({ target }) => target instanceof HTMLTextAreaElement && fit(target), {
    capture: true,
  });
  // A text that the app itself puts in changes what the box holds, too.
  new MutationObserver((changes) => {
    const boxes = changes.flatMap(({ target, addedNodes }) =>
      target instanceof HTMLTextAreaElement
        ? [target]
        : [...addedNodes].flatMap((node) =>
            node instanceof Element ? [node, ...node.querySelectorAll('textarea')] : [],
          ),
    );
    new Set(boxes).forEach((box) => box instanceof HTMLTextAreaElement && fit(box));
  }).observe(document, { childList: true, subtree: true });
}
