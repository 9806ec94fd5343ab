interface CrashContext {
  extra?: object;
  tags?: Record<string, string | null | undefined>;
}

export interface CrashUser {
  id?: string;
  [detail: string]: string | null | undefined;
}

/** All functions return immediately and never throw. */
export interface CrashReports {
  /** Starts reporting uncaught errors. */
  start(): void;
  setUser(user: CrashUser | null): void;
  capture(error: unknown, context?: CrashContext): void;
}
