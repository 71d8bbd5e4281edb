import { useState, useSyncExternalStore } from 'react';

/** A value beside what is drawn. A change redraws those that read what has changed, and not the page around them. */
export interface Held<Value> {
  readonly value: Value;
  set: (value: Value) => void;
  subscribe: (listener: () => void) => () => void;
}

export function hold<Value>(first: Value): Held<Value> {
  let value = first;
  const listeners = new Set<() => void>();
  return {
    get value() {
      return value;
    },
    set(next) {
      if (Object.is(next, value)) return;
      value = next;
      listeners.forEach((listener) => listener());
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

export const useHeld = <Value>(first: Value | (() => Value)) =>
  useState(() => hold(first instanceof Function ? first() : first))[0];

/** Reads a held value, or something from it. The caller is drawn again when that changes. */
export function useRead<Value>(held: Held<Value>): Value;
export function useRead<Value, Part>(held: Held<Value>, read: (value: Value) => Part): Part;
export function useRead<Value>(held: Held<Value>, read: (value: Value) => unknown = (value) => value) {
  const snapshot = () => read(held.value);
  return useSyncExternalStore(held.subscribe, snapshot, snapshot);
}
