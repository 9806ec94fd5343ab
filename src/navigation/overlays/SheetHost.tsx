import { type ComponentType, useEffect, useState } from 'react';

import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { errorToast, logError } from '#/core/report';
import { createScreenCheck } from '#/core/routes';
import { type SheetName, registerSheetHost } from '#/core/sheets';
import { useHasOverlay } from '#/platform/overlay';

import { container } from '../container';
import { sheets } from '../sheets';
import { useIsUpdateRequired } from './isUpdateRequired';
import { skipReviewPrompt } from './ReviewNudge';

interface OpenSheet {
  name: SheetName;
  params?: object;
  /** Waits until no other overlay is open. */
  isDeferred: boolean;
  /** Whether the screen that opened the sheet is still focused. */
  isScreenFocused: () => boolean;
}

/** Sheets that open automatically, once no other overlay is open. */
const automaticSheets: SheetName[] = ['contactDetails'];

/**
 * Renders the open sheets, the latest on top. Each sheet can only be open once, and closes when
 * its screen loses focus.
 */
export function SheetHost() {
  const [openSheets, setOpenSheets] = useState<OpenSheet[]>([]);
  useEffect(
    () =>
      registerSheetHost((name, params?: object) => {
        if (name === 'review') skipReviewPrompt();
        const isDeferred = automaticSheets.includes(name);
        const sheet = { name, params, isDeferred, isScreenFocused: createScreenCheck() };
        setOpenSheets((all) => addOrUpdateSheet(all, sheet));
      }),
    [],
  );

  const isUncovered = !useHasOverlay();
  if (isUncovered && openSheets.some(({ isDeferred }) => isDeferred)) {
    setOpenSheets(openSheets.map((sheet) => ({ ...sheet, isDeferred: false })));
  }

  useEffect(
    () =>
      container.addListener('state', () =>
        setOpenSheets((all) =>
          all.every(isOnFocusedScreen) ? all : all.filter(isOnFocusedScreen),
        ),
      ),
    [],
  );

  // The update screen must not be covered.
  if (useIsUpdateRequired()) return null;
  const close = (name: SheetName) =>
    setOpenSheets((all) => all.filter((sheet) => sheet.name !== name));
  function handleError(name: SheetName, error: unknown) {
    logError(error);
    errorToast();
    close(name);
  }
  return openSheets.map(({ name, params, isDeferred }) => {
    if (isDeferred) return null;
    const Sheet = sheets[name] as ComponentType<{ onClose: () => void }>;
    return (
      <ErrorBoundary
        key={name}
        renderFallback={() => null}
        onError={(error) => handleError(name, error)}
      >
        <Sheet {...params} onClose={() => close(name)} />
      </ErrorBoundary>
    );
  });
}

const isOnFocusedScreen = ({ isScreenFocused }: OpenSheet) => isScreenFocused();

/** Updates the params if the sheet is already open. */
const addOrUpdateSheet = (all: OpenSheet[], sheet: OpenSheet) =>
  all.some(({ name }) => name === sheet.name)
    ? all.map((each) => (each.name === sheet.name ? sheet : each))
    : [...all, sheet];
