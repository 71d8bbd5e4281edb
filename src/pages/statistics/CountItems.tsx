import { MenuTile, MenuTiles } from '@/components/ui/MenuTile';
import { openStackPage } from '@/services/navigation';
import type { CountMenuItem } from './menu';

/** Entries of the statistics menu. */
export const CountItems = ({ items }: { items: readonly CountMenuItem[] }) => (
  <MenuTiles>
    {items.map(
      ({ hidden, path, type, ...texts }) =>
        !hidden && (
          <MenuTile
            key={texts.name}
            {...texts}
            color="#f6984a"
            onPress={() => openStackPage({ name: path, params: type ? { type } : undefined })}
          />
        ),
    )}
  </MenuTiles>
);
