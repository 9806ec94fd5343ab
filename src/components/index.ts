export { Block } from './layout/Block';
export { Card } from './layout/Card';
export { DashedLine } from './layout/DashedLine';
export { FloatingBar } from './layout/FloatingBar';
export { outline } from './layout/outline';
export { Screen } from './layout/Screen';
export { GeneralSeperator, InsetSeperator, Seperator } from './layout/separators';
export { applyShadow, applyShadowV2 } from './layout/shadows';
export { SplitComponent } from './layout/SplitComponent';

export { Logo } from './brand/Logo';

export { ActionButton } from './buttons/ActionButton';
export { GeneralButton } from './buttons/GeneralButton';
export { IconWithLabelButton } from './buttons/IconWithLabelButton';
export { MainButton } from './buttons/MainButton';
export { RowButton } from './buttons/RowButton';
export { SmallButton } from './buttons/SmallButton';
export { TextLink } from './buttons/TextLink';
export { TransparantButton } from './buttons/TransparantButton';

export { Field } from './forms/Field';
export { NameFields } from './forms/NameFields';
export { inputPresets } from './forms/inputPresets';
export { discardDraft, useDraft } from './forms/useDraft';
export { useValidationRules } from './forms/useValidationRules';
export { getFieldErrors, type ValidationRule } from './forms/validation';
export { useForm } from './forms/useForm';

export { Frame, frameSize, useFrameSize } from './frame';

export { AmountRow } from './product/AmountRow';
export { OriginalPrice } from './product/OriginalPrice';
export { LineItem } from './product/LineItem';
export { ProductImageView } from './product/ProductImageView';
export { StarRating } from './product/StarRating';
export { PriceBreakdown } from './product/PriceBreakdown';

export { BackButton } from './headers/BackButton';
export { CartHeader } from './headers/CartHeader';
export { CheckoutHeader } from './headers/CheckoutHeader';
export { Header } from './headers/Header';
export { OrdersHeader } from './headers/OrdersHeader';
export { ScreenTitle } from './headers/ScreenTitle';
export { VelmoraHeader } from './headers/VelmoraHeader';

export { Flag } from './icon/Flag';
export { Icon, type IconName } from './icon/Icon';
export { RemoteIcon, type RemoteIconProps } from './icon/RemoteIcon';
export { VelmoraImage } from './image/VelmoraImage';
export { AutoHeightImage } from './image/AutoHeightImage';

export { ControlLabel } from './inputs/ControlLabel';
export { CheckBox } from './inputs/CheckBox';
export { ChoiceChip } from './inputs/ChoiceChip';
export { ErrorTextMesage } from './inputs/ErrorTextMesage';
export { InputField } from './inputs/InputField';
export { KeyBoardAwareView, useScrollToField } from './inputs/KeyBoardAwareView';
export { MyCodeField, MyCodeFieldV2 } from './inputs/MyCodeField';
export { BaseTextInput } from './inputs/BaseTextInput';
export { RadioRow } from './inputs/RadioRow';
export { RangeSlider } from './inputs/RangeSlider';
export { Toggle } from './inputs/Toggle';
export { UpdateProductQty } from './inputs/UpdateProductQty';
export { VelmoraTextInput } from './inputs/VelmoraTextInput';

export { ButtonLoaderAnimation, InlineLoaderAnimation, Loader } from './loaders/Loader';
export { LoaderAnimation } from './loaders/LoaderAnimation';
export { LoaderModal } from './loaders/LoaderModal';
export { LoadingOverlay } from './loaders/LoadingOverlay';

export { toTimeUnits, useSecondsUntil } from './feedback/countDown';
export { CountBadge } from './feedback/CountBadge';
export { DescriptionWithIcon } from './feedback/DescriptionWithIcon';
export { ListFooter } from './feedback/ListFooter';
export { LoadFailure } from './feedback/LoadFailure';
export { CameraPermissionNotice } from './feedback/CameraPermissionNotice';
export { ProgressBar } from './feedback/ProgressBar';
export { Skeleton } from './feedback/Skeleton';
export { Timer } from './feedback/Timer';
export { useAccessibilityAnnouncement } from './feedback/useAccessibilityAnnouncement';
export { WarningSnackbar } from './feedback/WarningSnackbar';

export { AlertModal } from './overlays/AlertModal';
export { ConfirmDialog } from './overlays/ConfirmDialog';
export { Modal } from './overlays/Modal';
export { Popup } from './overlays/Popup';
export { useBackHandler } from './overlays/useBackHandler';
export { VelmoraBottomSheet } from './overlays/VelmoraBottomSheet';

export { Tabs } from './tabs/Tabs';
export { Tab, TabView } from './tabs/TabView';

export { loadFonts } from './text/fonts';
export { Text } from './text/Text';
export { useFonts } from './text/useFonts';
export { useLanguage } from './text/useLanguage';
export { useCommonStrings } from './text/useCommonStrings';
export { TextVariants } from './text/variants';
export { VelmoraText, type VelmoraTextProps } from './text/VelmoraText';

export { palette } from './theme/palette';
export { theme } from './theme/theme';

export { ToastHost } from './toast/ToastHost';

export { IconButton } from './touch/IconButton';
export { Touchable } from './touch/Touchable';
