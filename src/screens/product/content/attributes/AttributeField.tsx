import { StyleSheet, View } from 'react-native';

import { palette, VelmoraText } from '#/components';
import { HtmlText } from '#/components/text/HtmlText';
import type { HtmlStyles } from '#/components/text/htmlStyle';
import { PDP_PRODUCT_FEATURES_DESCRIPTION } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { openUrl } from '#/core/links';
import { useConfig } from '#/core/settings';
import { getSiteUrl } from '#/screens/account/webPage/siteUrl';

import { AttributeImages } from './AttributeImages';
import type { ProductField } from './soldSeparately';

interface AttributeFieldProps {
  field: ProductField;
  /** The first field has no heading, as the name of its group is right above it. */
  isFirst: boolean;
}

/** Renders a field as a paragraph, as images or as a table row. */
export function AttributeField({ field, isFirst }: AttributeFieldProps) {
  const { name, value } = field;
  const text = String(value ?? '');
  const content = field.display_as_paragraph ? (
    <Paragraph html={text} />
  ) : field.display_as_link ? (
    <VelmoraText variant="T14" color={palette.black_3}>
      {text}
    </VelmoraText>
  ) : field.display_as_image ? (
    <AttributeImages images={text.split(',')} />
  ) : null;
  if (!content) return <TableRow name={name ?? ''} html={text} />;
  return (
    <View style={styles.field}>
      {!isFirst && (
        <VelmoraText variant="T16" mediumText>
          {name}
        </VelmoraText>
      )}
      {content}
    </View>
  );
}

const defaultConfig = {
  classesStyles: {} as HtmlStyles,
  tagStyles1: {} as HtmlStyles,
  tagStyles2: {} as HtmlStyles,
};

const useEditorStyles = () =>
  useConfig(SCREEN_NAME_PDP, PDP_PRODUCT_FEATURES_DESCRIPTION, defaultConfig);

function Paragraph({ html }: { html: string }) {
  const { classesStyles, tagStyles1 } = useEditorStyles();
  return (
    <HtmlText
      html={html}
      variant="T14"
      style={styles.paragraph}
      classStyles={classesStyles}
      tagStyles={tagStyles1}
      onPressLink={(url) => void openUrl(toAbsoluteUrl(url))}
    />
  );
}

/** Links to the website may be relative. */
const toAbsoluteUrl = (url: string) =>
  /^[a-z][a-z\d+.-]*:/i.test(url) ? url : getSiteUrl(url.replace(/^\//, ''));

function TableRow({ name, html }: { name: string; html: string }) {
  const { tagStyles2 } = useEditorStyles();
  return (
    <View style={styles.row}>
      <VelmoraText variant="T14" style={styles.name}>
        {name}
      </VelmoraText>
      <View style={styles.value}>
        <HtmlText html={html} variant="T14" tagStyles={tagStyles2} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 5, paddingVertical: 5 },
  paragraph: { lineHeight: 24 },
  row: {
    flexDirection: 'row',
    marginTop: -1,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: palette.light_blue_border,
  },
  name: { width: '50%', padding: 8, lineHeight: 22, backgroundColor: palette.gray_20 },
  value: { flex: 1, justifyContent: 'center', paddingHorizontal: 13, paddingVertical: 8 },
});
