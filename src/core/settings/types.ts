/** A component’s settings as delivered by the content service. */
export interface RawComponent {
  componentName: string | null;
  /** Texts and media in the requested language. */
  componentData: Record<string, unknown> | null;
  /** Flags, numbers and lists. */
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
  /** The component’s position on its screen. */
  index?: number;
  componentData: Record<string, unknown>;
  /** Resolved for the store’s country. */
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

/** Default texts in another language than English, by screen and component. */
export type BuiltInTexts = Partial<Record<string, Partial<Record<string, object>>>>;

/** A setting by store country. */
export type ByCountry<Value> = Partial<Record<string, Value>>;
