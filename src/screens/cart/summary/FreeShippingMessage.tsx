import type { StyleProp, ViewStyle } from 'react-native';

interface FreeShippingMessageProps {
  /** "${amount}" in it stands for what is missing. */
  description: string;
  /** What is missing to free shipping, and its currency. */
  amount?: number;
  currencyType?: string;
  /** Shipping is free: the description stands as it is. */
  freeShipping?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
}

export function FreeShippingMessage(_props: FreeShippingMessageProps) {
  return null;
}
