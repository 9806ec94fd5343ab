/** A screen's component as the content service delivers it. */
export interface RawComponent {
  componentName: string | null;
  /** Texts and media, in the language asked for. */
  componentData: Record<string, unknown> | null;
  /** Switches, numbers and lists. */
  config: Record<string, unknown> | null;
}

export interface RawScreen {
  screenName?: string | null;
  componentsCollection?: { items: RawComponent[] | null } | null;
}

export interface RawScreenSettings {
  screensCollection: { items: RawScreen[] | null } | null;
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

export interface ScreenRecord extends RawScreen {
  country?: string;
  componentsOrder: string[];
  components: Record<string, ComponentRecord>;
  bottomNavigations?: RawComponent;
  loginScreen?: RawComponent;
  registrationScreen?: RawComponent;
}

export type ScreenSettings = Record<string, ScreenRecord>;

/** Texts of the app itself, by screen and component. */
export type BuiltInTexts = Partial<Record<string, Partial<Record<string, object>>>>;

/** A setting that differs from store country to store country. */
export type ByCountry<Value> = Partial<Record<string, Value>>;
