import { useRef } from 'react';

import { productImpressionEvents } from '#/core/analytics';
import type { PlpMetaData } from '#/core/records/listing';
import { logError } from '#/core/report';

import type { Column } from './rows';

/** Rows that come into view shortly after each other are reported together. */
const PAUSE_MS = 250;

/** Tells analytics of every product that comes into view, once for the life of the list. */
export function useImpressions(plpMetaData: PlpMetaData) {
  const reported = useRef<string[]>([]);
  const waiting = useRef<Column[]>([]);

  function report() {
    try {
      const items = waiting.current;
      waiting.current = [];
      const impressed = reported.current;
      impressed.push(...productImpressionEvents({ items, impressed, plpMetaData }));
    } catch (error) {
      logError(error);
    }
  }

  return function see(columns: Column[]) {
    if (columns.length === 0) return;
    if (waiting.current.length === 0) setTimeout(report, PAUSE_MS);
    waiting.current.push(...columns);
  };
}
