import { type ComponentType, Suspense, useEffect, useState } from 'react';

import { errorToast, logError } from '#/core/report';
import { type SheetName, showSheetsIn } from '#/core/sheets';

import { Guard } from '../Guard';
import { sheets } from '../sheets';
import { useMustUpdate } from './mustUpdate';

interface OpenSheet {
  id: number;
  name: SheetName;
  params?: object;
}

let opened = 0;

/** Draws every open sheet, the latest on top. */
export function SheetHost() {
  const [open, setOpen] = useState<OpenSheet[]>([]);
  useEffect(
    () =>
      showSheetsIn((name, params?: object) =>
        setOpen((all) => [...all, { id: ++opened, name, params }]),
      ),
    [],
  );

  // No sheet may cover the screen that asks for an update.
  if (useMustUpdate()) return null;
  const close = (id: number) => setOpen((all) => all.filter((sheet) => sheet.id !== id));
  function giveUp(id: number, error: unknown) {
    logError(error);
    errorToast();
    close(id);
  }
  return open.map(({ id, name, params }) => {
    const Sheet = sheets[name] as ComponentType<{ onClose: () => void }> | undefined;
    return (
      <Guard key={id} instead={() => null} onError={(error) => giveUp(id, error)}>
        <Suspense>{Sheet && <Sheet {...params} onClose={() => close(id)} />}</Suspense>
      </Guard>
    );
  });
}
