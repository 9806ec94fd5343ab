export { Block } from './box/Block';
export { Card } from './box/Card';
export { DashedLine } from './box/DashedLine';
export { outline } from './box/outline';
export { Screen } from './box/Screen';
export { GeneralSeperator, InsetSeperator, Seperator } from './box/separators';
export { applyShadow, applyShadowV2 } from './box/shadows';
export { SplitComponent } from './box/SplitComponent';

export { Brand } from './brand/Brand';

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
export { personInputs } from './forms/personInputs';
export { usePersonRules } from './forms/personRules';
export { findMistakes, type Rule } from './forms/rules';
export { useForm } from './forms/useForm';

export { Frame, frameSize, useFrameSize } from './frame';

export { AmountRow } from './goods/AmountRow';
export { FormerPrice } from './goods/FormerPrice';
export { GoodsLine } from './goods/GoodsLine';
export { GoodsPicture } from './goods/GoodsPicture';
export { Stars } from './goods/Stars';
export { SummaryRows } from './goods/SummaryRows';

export { BackButton } from './headers/BackButton';
export { CartHeader } from './headers/CartHeader';
export { CheckoutHeader } from './headers/CheckoutHeader';
export { Header } from './headers/Header';
export { OrdersHeader } from './headers/OrdersHeader';
export { ScreenTitle } from './headers/ScreenTitle';
export { VelmoraHeader } from './headers/VelmoraHeader';

export { Flag } from './icon/Flag';
export { Icon, type IconName } from './icon/Icon';
export { ShopIcon, type ShopIconProps } from './icon/ShopIcon';
export { VelmoraImage } from './image/VelmoraImage';
export { WideImage } from './image/WideImage';

export { BoxLabel } from './inputs/BoxLabel';
export { CheckBox } from './inputs/CheckBox';
export { Choice } from './inputs/Choice';
export { ErrorTextMesage } from './inputs/ErrorTextMesage';
export { InputField } from './inputs/InputField';
export { KeyBoardAwareView, useShowField } from './inputs/KeyBoardAwareView';
export { MyCodeField, MyCodeFieldV2 } from './inputs/MyCodeField';
export { PlainInput } from './inputs/PlainInput';
export { RadioRow } from './inputs/RadioRow';
export { RangeSlider } from './inputs/RangeSlider';
export { Toggle } from './inputs/Toggle';
export { UpdateProductQty } from './inputs/UpdateProductQty';
export { VelmoraTextInput } from './inputs/VelmoraTextInput';

export { ButtonLoaderAnimation, InlineLoaderAnimation, Loader } from './loaders/Loader';
export { LoaderAnimation } from './loaders/LoaderAnimation';
export { LoaderModal } from './loaders/LoaderModal';
export { LoaderVeil } from './loaders/LoaderVeil';

export { unitsOfTime, useSecondsUntil } from './notices/countDown';
export { CountBadge } from './notices/CountBadge';
export { DescriptionWithIcon } from './notices/DescriptionWithIcon';
export { ListFooter } from './notices/ListFooter';
export { LoadFailure } from './notices/LoadFailure';
export { NoCamera } from './notices/NoCamera';
export { ProgressBar } from './notices/ProgressBar';
export { Skeleton } from './notices/Skeleton';
export { Timer } from './notices/Timer';
export { useAnnounced } from './notices/useAnnounced';
export { WarningSnackbar } from './notices/WarningSnackbar';

export { AlertModal } from './overlays/AlertModal';
export { Confirmation } from './overlays/Confirmation';
export { Modal } from './overlays/Modal';
export { Popup } from './overlays/Popup';
export { useBackButton } from './overlays/useBackButton';
export { VelmoraBottomSheet } from './overlays/VelmoraBottomSheet';

export { Tabs } from './tabs/Tabs';
export { Tab, TabView } from './tabs/TabView';

export { loadFonts } from './text/fonts';
export { Text } from './text/Text';
export { useFonts } from './text/useFonts';
export { useLanguage } from './text/useLanguage';
export { useWords } from './text/useWords';
export { TextVariants } from './text/variants';
export { VelmoraText, type VelmoraTextProps } from './text/VelmoraText';

export { palette } from './theme/palette';
export { theme } from './theme/theme';

export { ToastHost } from './toast/ToastHost';

export { IconButton } from './touch/IconButton';
export { Touchable } from './touch/Touchable';
