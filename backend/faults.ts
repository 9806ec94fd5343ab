/** Lets a test say how a service should misbehave. */
export type Fault = {
  service: string;
  /** A GraphQL operation name or the end of a path; absent: every call of the service. */
  operation?: string;
  kind: 'down' | 'slow' | 'refuse' | 'empty' | 'nonsense';
  /** How many calls are hit; absent: until cleared. */
  times?: number;
  delayMs?: number;
  /** The text a refusal carries; absent: the service's own. */
  message?: string;
};

export function createFaults() {
  let faults: Fault[] = [];
  return {
    set: (fault: Fault) => void faults.push({ ...fault }),
    clear: () => void (faults = []),
    /** The fault that hits this call, counted as used. */
    take(service: string, operation: string): Fault | undefined {
      const hit = faults.find(
        (f) => f.service === service && (!f.operation || operation.endsWith(f.operation)),
      );
      if (hit?.times !== undefined && --hit.times <= 0) faults = faults.filter((f) => f !== hit);
      return hit;
    },
  };
}

export type Faults = ReturnType<typeof createFaults>;
