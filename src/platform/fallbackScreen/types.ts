export interface FallbackScreenProps {
  text: string;
  action: string;
  onAction: () => void;
}
