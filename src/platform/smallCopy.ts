import { turnsFor } from './turnsFor';

/** A photo fills 50 MB while it is unpacked. */
const inTurn = turnsFor(3);

/** A picture as small as it is shown in this place; none once its signal is aborted. */
export async function smallCopy(
  source: string,
  place: HTMLElement,
  signal: AbortSignal,
): Promise<ImageBitmap> {
  return inTurn(async () => {
    if (signal.aborted) throw new Error('Aborted');
    const reply = await fetch(source, { signal, priority: 'low' });
    if (!reply.ok) throw new Error(`Picture: ${reply.status}`);
    // Wide enough to cover the place with any photo that isn't wider than a screen.
    const width = Math.max(place.clientWidth, (place.clientHeight * 16) / 9) * devicePixelRatio;
    const picture = await reply.blob();
    if (signal.aborted) throw new Error('Aborted');
    return createImageBitmap(picture, { resizeWidth: Math.ceil(width) || 1, resizeQuality: 'medium' });
  });
}
