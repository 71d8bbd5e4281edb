import { startTransition, useEffect, useMemo, useState } from 'react';
import { painted } from '@/platform/painted';
import { windowWidth } from '@/platform/windowWidth';
import type { Strip } from './tableProps';

/** As many columns as the window can show at once. */
function inSight(strip: Strip): Strip {
  let right = 0;
  const beyond = strip.columns.findIndex(({ width }) => {
    const isBeyond = right > windowWidth;
    right += width;
    return isBeyond;
  });
  if (beyond < 0) return strip;
  return { columns: strip.columns.slice(0, beyond), templates: strip.templates.slice(0, beyond) };
}

/** At first the columns in sight; the others follow once those can be seen. */
export function useFirstColumns(strip: Strip, isFilled = true): Strip {
  const [hasAll, setHasAll] = useState(false);
  const drawn = useMemo(() => (hasAll ? strip : inSight(strip)), [hasAll, strip]);
  const isShort = isFilled && drawn !== strip;
  useEffect(() => {
    if (!isShort) return;
    let isGone = false;
    void painted().then(() => isGone || startTransition(() => setHasAll(true)));
    return () => {
      isGone = true;
    };
  }, [isShort]);
  return drawn;
}
