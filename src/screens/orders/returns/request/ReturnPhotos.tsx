import type { DeviceFile } from '#/platform/form';
import { selectPhotos } from '#/platform/photos';

import { PhotoStrip, useAddPhotos } from '../../claims/PhotoStrip';
import { useReturnRequestTexts } from './texts';

interface ReturnPhotosProps {
  photos: DeviceFile[];
  onChange: (photos: DeviceFile[]) => void;
  errorMessage?: string;
}

export function ReturnPhotos(props: ReturnPhotosProps) {
  const { t_uploadProductImages } = useReturnRequestTexts();
  const [isAdding, add] = useAddPhotos(props);
  return (
    <PhotoStrip
      {...props}
      label={t_uploadProductImages}
      isAdding={isAdding}
      onAdd={() => add((options) => selectPhotos({ limit: 3, ...options }))}
    />
  );
}
