import { type ComponentType, useEffect, useState } from 'react';

import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { errorToast, logError } from '#/core/report';
import { createScreenCheck } from '#/core/routes';
import { type SheetName, registerSheetHost } from '#/core/sheets';
import { useHasOverlay } from '#/platform/overlay';

import { container } from '../container';
import { sheets } from '../sheets';
import { useIsUpdateRequired } from './isUpdateRequired';

interface OpenSheet {
  name: SheetName;
  params?: object;
  /** Until nothing else lies over the screen. */
  isDeferred: boolean;
  /** Whether the screen that it was opened on is still shown. */
  isScreenFocused: () => boolean;
}

/** Nobody asked for these. */
const patient: SheetName[] = ['contactDetails'];

/** Draws every open sheet, the latest on top. There is one of a kind, and it leaves with its screen. */
export function SheetHost() {
  const [open, setOpen] = useState<OpenSheet[]>([]);
  useEffect(
    () =>
      registerSheetHost((name, params?: object) => {
        const waits = patient.includes(name);
        const sheet = { name, params, isDeferred: waits, isScreenFocused: createScreenCheck() };
        setOpen((all) => withSheet(all, sheet));
      }),
    [],
  );

  const isFree = !useHasOverlay();
  if (isFree && open.some(({ isDeferred }) => isDeferred)) {
    setOpen(open.map((sheet) => ({ ...sheet, isDeferred: false })));
  }

  useEffect(
    () =>
      container.addListener('state', () =>
        setOpen((all) => (all.every(isHere) ? all : all.filter(isHere))),
      ),
    [],
  );

  // No sheet may cover the screen that asks for an update.
  if (useIsUpdateRequired()) return null;
  const close = (name: SheetName) => setOpen((all) => all.filter((sheet) => sheet.name !== name));
  function giveUp(name: SheetName, error: unknown) {
    logError(error);
    errorToast();
    close(name);
  }
  return open.map(({ name, params, isDeferred }) => {
    if (isDeferred) return null;
    const Sheet = sheets[name] as ComponentType<{ onClose: () => void }>;
    return (
      <ErrorBoundary
        key={name}
        renderFallback={() => null}
        onError={(error) => giveUp(name, error)}
      >
        <Sheet {...params} onClose={() => close(name)} />
      </ErrorBoundary>
    );
  });
}

const isHere = ({ isScreenFocused }: OpenSheet) => isScreenFocused();

/** An open sheet of the same kind is told the news. */
const withSheet = (all: OpenSheet[], sheet: OpenSheet) =>
  all.some(({ name }) => name === sheet.name)
    ? all.map((each) => (each.name === sheet.name ? sheet : each))
    : [...all, sheet];
