import { ASSEMBLY_CHARGES } from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = {
  assemblySubLabel: 'Details',
  howApplies: 'How Assembly Charges applies',
  description1:
    "Assembly charges may apply if the items require assembly. Some Sellers offer free assembly as part of their services, while others may charge a fee for assembling the products at the customer's location.",
  description2: 'The assembly charges can vary depending on the size and complexity of the item.',
  assemblyChargesVary: 'Assembly Charges may vary according to different sellers/products',
  shippedAndDelivered: 'Shipped and delivered by {name}',
  free: 'Free',
  total: 'Total',
  submitButton: 'UPDATE ASSEMBLY CHARGES',
};

export const useAssemblyTexts = () => useTexts(SCREEN_NAME_CHECKOUT, ASSEMBLY_CHARGES, defaults);
