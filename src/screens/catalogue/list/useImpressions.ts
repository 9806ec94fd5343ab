import { useRef } from 'react';

import { productImpressionEvents } from '#/core/analytics';
import type { PlpMetaData } from '#/core/records/listing';
import { logError } from '#/core/report';

import type { Column } from './rows';

/** Products that become visible within this time are reported together. */
const BATCH_MS = 250;

/** Reports each product once, when it first becomes visible. */
export function useImpressions(plpMetaData: PlpMetaData) {
  const reported = useRef<string[]>([]);
  const pending = useRef<Column[]>([]);

  function report() {
    try {
      const items = pending.current;
      pending.current = [];
      const impressed = reported.current;
      impressed.push(...productImpressionEvents({ items, impressed, plpMetaData }));
    } catch (error) {
      logError(error);
    }
  }

  return function reportVisible(columns: Column[]) {
    if (columns.length === 0) return;
    if (pending.current.length === 0) setTimeout(report, BATCH_MS);
    pending.current.push(...columns);
  };
}
