import { useEffect, useLayoutEffect, useRef } from 'react';
import { useSteady } from '../useSteady';

const wheels = new Set<() => void>();

/** For a sheet that is confirmed: wheels that still turn choose the row that they are passing. */
export const settleWheels = () => wheels.forEach((settle) => settle());

/** Keeps the row that a wheel is passing, until it has come to rest or goes: whoever closes its sheet before means that row. */
export function useTurning<Value>(onChange: (value: Value) => void) {
  const passing = useRef<{ value: Value }>(undefined);
  const settle = useSteady(() => {
    const { current } = passing;
    passing.current = undefined;
    if (current) onChange(current.value);
  });
  useEffect(() => {
    wheels.add(settle);
    return () => {
      wheels.delete(settle);
      settle();
    };
  }, [settle]);
  const pass = (value: Value) => {
    passing.current = { value };
  };
  return { pass, settle };
}

/** For wheels that choose one value together: several may come to rest before they are drawn anew. */
export function useTogether<Value>(shown: Value, onChange: (value: Value) => void) {
  const newest = useRef(shown);
  useLayoutEffect(() => {
    newest.current = shown;
  }, [shown]);
  return (turn: (now: Value) => Value) => {
    newest.current = turn(newest.current);
    onChange(newest.current);
  };
}
