import { StyleSheet, View } from 'react-native';

import { prependHttpsIfNotExists } from '#/core/links';
import type { PageRow } from '#/core/records/content';
import { Image } from '#/platform/image';

import type { RowProps } from '../contentTypes';
import { rowTable } from '../rowTable';
import { RowGradient } from './RowGradient';

/** A row of a page, or of a widget on it. One that its editor has hidden keeps its `rowIndex`. */
export function renderRow({ rowData, ...place }: RowProps) {
  if (rowData.isDisplayInMobile === false) return null;
  return <Row {...place} rowData={withoutHidden(rowData)} />;
}

const withoutHidden = (row: PageRow): PageRow => ({
  ...row,
  widgets: row.widgets?.filter(({ isDisplayInMobile }) => isDisplayInMobile !== false),
});

function Row(row: RowProps) {
  const { type = '', rowStyleJson, backgroundImageMobile } = row.rowData;
  const Widget = rowTable[type];
  const background = backgroundImageMobile?.fields?.file?.url;
  return (
    <View style={rowStyleJson?.app?.container}>
      {background && (
        <Image
          source={prependHttpsIfNotExists(background)}
          fit="cover"
          style={[StyleSheet.absoluteFill, rowStyleJson?.app?.imageBackground as object]}
        />
      )}
      {Widget && (
        <RowGradient rowData={row.rowData}>
          <Widget {...row} renderRow={renderRow} />
        </RowGradient>
      )}
    </View>
  );
}
