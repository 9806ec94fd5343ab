/** A screen's component as the content service delivers it. */
export interface DeliveredComponent {
  componentName: string | null;
  /** Texts and media, in the language asked for. */
  componentData: Record<string, unknown> | null;
  /** Switches, numbers and lists. */
  config: Record<string, unknown> | null;
}

export interface DeliveredScreen {
  screenName?: string | null;
  componentsCollection?: { items: DeliveredComponent[] | null } | null;
}

export interface DeliveredSettings {
  screensCollection: { items: DeliveredScreen[] | null } | null;
  country?: string;
  language?: string;
}

export interface ComponentRecord {
  componentName?: string;
  /** The component's place on its screen. */
  index?: number;
  componentData: Record<string, unknown>;
  /** Already resolved for the store country. */
  config: Record<string, unknown>;
}

export interface ScreenRecord extends DeliveredScreen {
  country?: string;
  componentsOrder: string[];
  components: Record<string, ComponentRecord>;
  bottomNavigations?: DeliveredComponent;
  loginScreen?: DeliveredComponent;
  registrationScreen?: DeliveredComponent;
}

export type ScreenSettings = Record<string, ScreenRecord>;

/** Texts of the app itself, by screen and component. */
export type OwnTexts = Partial<Record<string, Partial<Record<string, object>>>>;

/** A setting that differs from store country to store country. */
export type ByCountry<Value> = Partial<Record<string, Value>>;
