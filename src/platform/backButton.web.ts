const answers: (() => void)[] = [];

/**
 * What this file keeps in each entry of the browser's history: how many entries of the app lie beneath it. `isFloor` marks
 * the copy that lies beneath the app's first entry.
 */
interface Mark {
  depth?: number;
  isFloor?: boolean;
}
const markOf = (state: unknown) => (state ?? {}) as Mark;

const { history } = window;
const go = history.go.bind(history);
const replace = history.replaceState.bind(history);
const push = history.pushState.bind(history);

let here = markOf(history.state).depth ?? 0;
let address = window.location.href;
/** Where the app itself is on its way to, if anywhere. */
let wayTo: number | undefined;

history.pushState = (state, _, url) => {
  here++;
  push({ ...state, depth: here }, '', url);
  address = window.location.href;
};
history.replaceState = (state, _, url) => {
  replace({ ...state, depth: here }, '', url);
  address = window.location.href;
};
history.go = (steps = 0) => {
  if (steps) wayTo = here + steps;
  go(steps);
};
history.back = () => history.go(-1);

// Browsers don't ask before they go back, and not all tell who wants to: so the app returns to where the user was.
/** Who answers once it is there: what he does may lead on from the page. */
let asked: (() => void) | undefined;
window.addEventListener(
  'popstate',
  (event) => {
    const { depth = 0, isFloor } = markOf(event.state);
    const isOwn = depth === wayTo;
    wayTo = undefined;
    const answer = answers.at(-1);
    if (asked) {
      event.stopImmediatePropagation();
      // Pressed twice, "back" has led further meanwhile.
      if (depth !== here) return go(here - depth);
      const answering = asked;
      asked = undefined;
      if (answers.includes(answering)) answering();
    } else if (answer && !isOwn && depth !== here) {
      event.stopImmediatePropagation();
      asked = answer;
      go(here - depth);
    } else if (isFloor) {
      // Whoever steps on the floor is on his way out. Where nothing lies behind it, he stays: then it is the page above it.
      event.stopImmediatePropagation();
      here = depth;
      replace({ ...event.state, isFloor: false }, '', address);
      go(-1);
    } else {
      here = depth;
      address = window.location.href;
      // Somebody may have begun to listen on the way to the first entry.
      if (here === 0 && answers.length) layFloor();
    }
  },
  { capture: true },
);

/** Answers the browser's back in place of the page, until the returned function is called. The newest answer counts. */
export function onBack(answer: () => void): () => void {
  if (here === 0) layFloor();
  answers.push(answer);
  return () => void answers.splice(answers.lastIndexOf(answer), 1);
}

/** The browser tells of a way back only within the app. So the entry that the app began with gets a copy beneath it. */
function layFloor() {
  const state = history.state as object;
  replace({ ...state, depth: 0, isFloor: true }, '');
  history.pushState(state, '');
}
