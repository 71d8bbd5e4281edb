/** Until what has just been drawn can be seen. What doesn't belong to it yet would only hold it up. */
export const painted = () =>
  new Promise<void>((resolve) => {
    requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(resolve)));
    // A page that nobody sees has no frames.
    setTimeout(resolve, 500);
  });
