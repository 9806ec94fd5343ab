import { Header, palette, Screen } from '#/components';

/** Where links to the tracking of an order end. */
export const TrackOrderScreen = () => (
  <Screen
    header={<Header label="Track Order" extraStyle={{ height: 60 }} />}
    headerColor={palette.white_2}
    style={{ backgroundColor: palette.white_2 }}
  >
    {null}
  </Screen>
);
