export interface PlainNoticeProps {
  text: string;
  action: string;
  onAction: () => void;
}
