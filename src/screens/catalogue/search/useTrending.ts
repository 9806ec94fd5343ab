import { useEffect, useState } from 'react';

import { useAppSelector } from '#/core/store';
import { getTrendingSearch } from '#/services/listing';

/** What is often looked for in this shop. */
export function useTrending(): string[] {
  const country = useAppSelector(({ auth }) => auth.country);
  const language = useAppSelector(({ auth }) => auth.language);
  const [terms, setTerms] = useState<string[]>([]);
  useEffect(() => {
    let isLatest = true;
    void getTrendingSearch({ country, language }).then(({ data }) => {
      if (isLatest) setTerms(data?.flatMap(({ searchTerm }) => searchTerm ?? []) ?? []);
    });
    return () => void (isLatest = false);
  }, [country, language]);
  return terms;
}
