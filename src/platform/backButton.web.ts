const answers: (() => void)[] = [];

/** Marks the copy that lies beneath the app's first entry. */
const floor = 'floor';

/** Older browsers lack it: there, "back" leaves the page whatever is open. */
const { navigation } = window as { navigation?: Navigation };

navigation?.addEventListener('navigate', (event) => {
  const answer = answers.at(-1);
  if (!answer || event.navigationType !== 'traverse' || !event.userInitiated || !event.cancelable) return;
  event.preventDefault();
  answer();
});

// Whoever steps on the floor is on his way out. Where nothing lies behind it, he stays: then it is the page above it.
window.addEventListener(
  'popstate',
  (event) => {
    const { currentEntry } = navigation ?? {};
    if (!navigation || currentEntry?.getState() !== floor) return;
    event.stopImmediatePropagation();
    window.history.replaceState(window.history.state, '', navigation.entries()[currentEntry.index + 1]?.url);
    window.history.back();
  },
  { capture: true },
);

/** Answers the browser's back in place of the page, until the returned function is called. The newest answer counts. */
export function onBack(answer: () => void): () => void {
  layFloor();
  answers.push(answer);
  return () => void answers.splice(answers.lastIndexOf(answer), 1);
}

/** A browser asks only between entries of the app. So the one that the app began with gets a copy beneath it. */
function layFloor() {
  if (!navigation?.currentEntry) return;
  const { index } = navigation.currentEntry;
  if (navigation.entries()[index - 1]?.sameDocument) return;
  navigation.updateCurrentEntry({ state: floor });
  window.history.pushState(window.history.state, '');
}
