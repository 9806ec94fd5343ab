interface CrashContext {
  extra?: object;
  tags?: Record<string, string | null | undefined>;
}

export interface CrashUser {
  id?: string;
  [detail: string]: string | null | undefined;
}

/** Where failures are reported. Nothing here is waited for, and nothing fails its caller. */
export interface CrashReports {
  /** From here on, failures that nobody caught are reported too. */
  start(): void;
  setUser(user: CrashUser | null): void;
  capture(error: unknown, context?: CrashContext): void;
}
