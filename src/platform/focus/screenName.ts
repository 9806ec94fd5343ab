import { createContext, use, useEffect, useRef, useState } from 'react';
import type { TextInstance } from 'react-native';

import { announce } from '#/platform/announce';

type Heading = { current: TextInstance | null };

const ScreenNameContext = createContext((_name: string, _heading: Heading) => {});

export const ScreenNameProvider = ScreenNameContext.Provider;

/** Sets the name of the current screen. Pass the returned ref to its heading, if it has one. */
export function useScreenName(name: string | null | undefined) {
  const registerName = use(ScreenNameContext);
  const heading = useRef<TextInstance>(null);
  useEffect(() => {
    if (name) registerName(name, heading);
  }, [name, registerName]);
  return heading;
}

export function useRegisteredScreenName(defaultName?: string) {
  const [registered, setRegistered] = useState<{
    name: string;
    heading: Heading;
    hasHeading: boolean;
  }>();
  const shouldAnnounce = useRef<(() => boolean) | undefined>(undefined);
  const name = registered?.name ?? defaultName;
  useEffect(() => {
    if (!name) return;
    if (shouldAnnounce.current?.()) announce(name);
    shouldAnnounce.current = undefined;
  }, [name]);
  const [registerName] = useState(
    () => (name: string, heading: Heading) =>
      setRegistered({ name, heading, hasHeading: !!heading.current }),
  );
  return {
    name,
    heading: registered?.heading,
    hasHeading: registered?.hasHeading ?? false,
    registerName,
    /** Announces the name as soon as the screen has set it, if the condition is met by then. */
    announceWhenNamed: (condition = () => true) => void (shouldAnnounce.current = condition),
  };
}
