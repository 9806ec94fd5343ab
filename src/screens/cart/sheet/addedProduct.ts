import type { Sheets } from '#/core/sheets';

type Added = Sheets['addToCart'];

/** What the sheet shows of a product, whichever screen it was added from. */
export function describeAdded(added: Added): { image?: string | null; name: string } {
  switch (added.type) {
    case 'plp': {
      const { images, fields } = added.currentItem;
      return { image: images?.[0]?.value, name: fields?.name ?? '' };
    }
    case 'pdp':
    case 'plp-single-item': {
      const { media_gallery, name } = added.currentItem;
      return { image: media_gallery?.[0]?.value, name: name ?? '' };
    }
    case 'shop-the-look':
      return {
        image: added.currentItem.mediaGallery?.[0]?.value,
        name: added.currentItem.name ?? '',
      };
    case 'shop-the-look-image':
      return { name: added.currentItem.name ?? '' };
  }
}
