import gcoord from 'gcoord';
import { currentPosition } from '@/platform/position';
import { formEncode } from './endpoints';
import { plain } from './http';
import { forUser } from './session';
import { settings } from './settings';

interface Answer {
  result?: { address?: string; address_reference?: { landmark_l2?: { title?: string } } };
}

interface Position {
  latitude: number;
  longitude: number;
}

/** The address of a position, followed by the landmark beside it unless the street alone is wanted. */
export async function addressAt({ latitude, longitude }: Position, withLandmark = true): Promise<string> {
  // Maps of China are shifted by law.
  const [east, north] = gcoord.transform([longitude, latitude], gcoord.WGS84, gcoord.GCJ02);
  const query = formEncode({ location: `${north},${east}`, key: settings.geocoderKey });
  const reply = await plain.send(`${settings.geocoder}ws/geocoder/v1/?${query}`, { credentials: 'omit' });
  const { result } = (await reply.json()) as Answer;
  if (!result?.address) throw new Error('No address');
  return result.address + ((withLandmark && result.address_reference?.landmark_l2?.title) || '');
}

const patience = 30_000;

/** Where the user is. Neither the question for leave nor the service has to be answered. */
export const addressHere = () =>
  forUser(() =>
    Promise.race([
      currentPosition().then((position) => addressAt(position)),
      new Promise<never>((_, reject) => setTimeout(() => reject(new Error('No address')), patience)),
    ]),
  );
