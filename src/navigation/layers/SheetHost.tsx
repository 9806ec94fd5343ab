import { type ComponentType, Suspense, useEffect, useState } from 'react';

import { type SheetName, type Sheets, showSheetsIn } from '#/core/sheets';

/** What a sheet gets besides its params. */
export interface SheetProps {
  /** Once it has gone. */
  onClose: () => void;
}

/** The sheets that `openSheet` knows; each is loaded when it first opens. */
const sheets: { [Name in SheetName]?: ComponentType<NonNullable<Sheets[Name]> & SheetProps> } = {};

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

  const close = (id: number) => setOpen((all) => all.filter((sheet) => sheet.id !== id));
  return open.map(({ id, name, params }) => {
    const Sheet = sheets[name] as ComponentType<SheetProps> | undefined;
    return <Suspense key={id}>{Sheet && <Sheet {...params} onClose={() => close(id)} />}</Suspense>;
  });
}
