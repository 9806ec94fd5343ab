import { Header, palette, Screen } from '#/components';

/** Target of deep links to order tracking. */
export const TrackOrderScreen = () => (
  <Screen
    header={<Header label="Track Order" extraStyle={{ height: 60 }} />}
    headerColor={palette.white_2}
    style={{ backgroundColor: palette.white_2 }}
  >
    {null}
  </Screen>
);
