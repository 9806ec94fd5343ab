import { isStorageBlocked } from '#/platform/webStorage';

const channel = isStorageBlocked ? undefined : new BroadcastChannel('deviceStore');

/** Notifies other tabs, which share the same storage, about changes. */
export const otherTabs = {
  notify: (key: string) => channel?.postMessage(key),

  subscribe(key: string, onChange: () => void) {
    const handleMessage = ({ data }: MessageEvent) => {
      if (data === key) onChange();
    };
    channel?.addEventListener('message', handleMessage);
    return () => channel?.removeEventListener('message', handleMessage);
  },
};
