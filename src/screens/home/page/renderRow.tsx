import { StyleSheet, View } from 'react-native';

import { ErrorBoundary } from '#/components/layout/ErrorBoundary';
import { prependHttpsIfNotExists } from '#/core/links';
import type { PageRow } from '#/core/records/content';
import { logError } from '#/core/report';
import { Image } from '#/platform/image';

import type { RowProps } from '../contentTypes';
import { rowComponents } from '../rowComponents';
import { RowGradient } from './RowGradient';

/**
 * Renders a top-level or nested row. Hidden rows aren’t filtered out beforehand, so that `rowIndex`
 * stays the position in the CMS.
 */
export const renderRow = (row: RowProps) =>
  row.rowData.isDisplayInMobile === false ? null : (
    <ErrorBoundary resetKey={row.rowData} renderFallback={() => null} onError={logError}>
      <Row {...row} />
    </ErrorBoundary>
  );

const withoutHidden = (row: PageRow): PageRow => ({
  ...row,
  widgets: row.widgets?.filter(({ isDisplayInMobile }) => isDisplayInMobile !== false),
});

function Row(props: RowProps) {
  const row = { ...props, rowData: withoutHidden(props.rowData) };
  const { type = '', rowStyleJson, backgroundImageMobile } = row.rowData;
  const Widget = rowComponents[type];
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
