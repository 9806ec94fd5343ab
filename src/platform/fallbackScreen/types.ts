export interface FallbackScreenProps {
  text: string;
  /** The label of the button. Without it, there is none. */
  action?: string;
  onAction?: () => void;
}
