import { useAppSelector } from '#/core/store';
import { useQuery } from '#/core/useQuery';
import { getTrendingSearch } from '#/services/listing';

export function useTrending(): string[] {
  const { country, language } = useAppSelector(({ auth }) => auth);
  const { data } = useQuery(() => getTrendingSearch({ country, language }), language, {
    isPublic: true,
  });
  return data?.flatMap(({ searchTerm }) => searchTerm ?? []) ?? [];
}
