import { getAssemblySellerIds } from '#/core/cart';
import { DEFAULT_SELLER } from '#/core/constants/limits';
import type { CartOutput } from '#/core/records/cart';

/** A seller’s items that need assembly, and the charge for it. */
export interface SellerAssemblyEntry {
  sellerId: string;
  name: string;
  installationCharge: number;
  isSelected: boolean;
  orderItems: { name: string; assemblyProvided: boolean }[];
}

interface AssemblySummary {
  /** The charges of the selected sellers. */
  totalInstallmentCost: number;
  assemblyCostForAllItems: number;
  sellerAllInfo: SellerAssemblyEntry[];
}

export function assemblyHandler(
  cart: Partial<CartOutput>,
  selectedSuppliers = getAssemblySellerIds(cart),
): AssemblySummary {
  const sellerAllInfo = (cart.cartMeta?.sellers ?? []).map((seller): SellerAssemblyEntry => ({
    sellerId: seller.sellerId ?? '',
    name: seller.sellerInfo?.name ?? '',
    installationCharge: seller.installationCharge ?? 0,
    isSelected: selectedSuppliers.includes(seller.sellerId ?? ''),
    orderItems: (cart.items ?? []).flatMap(({ product }) => {
      const { supplierInfo, assembly_required, assembly_provided } = product?.coreFields ?? {};
      if (supplierInfo?.code !== seller.sellerId || !assembly_required) return [];
      return [{ name: product?.name ?? '', assemblyProvided: assembly_provided ?? false }];
    }),
  }));
  return {
    totalInstallmentCost: sumCharges(sellerAllInfo.filter(({ isSelected }) => isSelected)),
    assemblyCostForAllItems: sumCharges(sellerAllInfo),
    sellerAllInfo,
  };
}

const sumCharges = (sellers: SellerAssemblyEntry[]) =>
  sellers.reduce((sum, { installationCharge }) => sum + installationCharge, 0);

/** Sellers with free assembly are left out, except the retailer itself. */
export const offersAssembly = ({ orderItems, installationCharge, sellerId }: SellerAssemblyEntry) =>
  orderItems.length > 0 && (installationCharge > 0 || sellerId === DEFAULT_SELLER);
