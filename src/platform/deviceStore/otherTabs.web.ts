const channel = new BroadcastChannel('deviceStore');

/** All tabs of a browser share what the device keeps, and tell each other what they change. */
export const otherTabs = {
  notify: (key: string) => channel.postMessage(key),

  watch(key: string, onChange: () => void) {
    const listen = ({ data }: MessageEvent) => {
      if (data === key) onChange();
    };
    channel.addEventListener('message', listen);
    return () => channel.removeEventListener('message', listen);
  },
};
