import { createContext, use, useEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';

import { announce } from '#/platform/announce';

type Heading = { current: Text | null };

const ScreenNameContext = createContext((_name: string, _heading: Heading) => {});

export const ScreenNameProvider = ScreenNameContext.Provider;

/** Sets the name of the current screen. Pass the returned ref to its heading, if it has one. */
export function useScreenName(name: string | null | undefined) {
  const registerName = use(ScreenNameContext);
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (name) registerName(name, heading);
  }, [name, registerName]);
  return heading;
}

export function useRegisteredScreenName(defaultName?: string) {
  const [registered, setRegistered] = useState<{ name: string; heading: Heading }>();
  const shouldAnnounce = useRef(false);
  const name = registered?.name ?? defaultName;
  useEffect(() => {
    if (!name || !shouldAnnounce.current) return;
    shouldAnnounce.current = false;
    announce(name);
  }, [name]);
  const [registerName] = useState(
    () => (name: string, heading: Heading) => setRegistered({ name, heading }),
  );
  return {
    name,
    heading: registered?.heading,
    registerName,
    /** Announces the name as soon as the screen has set it. */
    announceWhenNamed: () => void (shouldAnnounce.current = true),
  };
}
