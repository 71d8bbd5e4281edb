/** What lies directly in a region, given by its names from the province down; the provinces for no name. */
export type RegionsIn = (names: readonly string[]) => string[];

/** China's provinces, cities and districts. Loaded on use: the list is long. */
export async function loadRegions(): Promise<RegionsIn> {
  const { areaList } = await import('@vant/area-data');
  const levels = [areaList.province_list, areaList.city_list, areaList.county_list].map(
    Object.entries<string>,
  );

  return (names) => {
    // A region's code begins with that of the region it lies in: two digits for each level.
    let code: string | undefined = '';
    names.forEach((name, level) => {
      const region = levels[level]?.find(([own, known]) => known === name && own.startsWith(code ?? '-'));
      code = region?.[0].slice(0, 2 * (level + 1));
    });
    return (levels[names.length] ?? [])
      .filter(([own]) => code !== undefined && own.startsWith(code))
      .map(([, name]) => name);
  };
}
