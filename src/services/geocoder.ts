import { formEncode } from './endpoints';
import { plain } from './http';
import { settings } from './settings';

interface Answer {
  result?: { address?: string; address_reference?: { landmark_l2?: { title?: string } } };
}

/** The address of a position, followed by the landmark beside it. */
export async function addressAt({
  latitude,
  longitude,
}: {
  latitude: number;
  longitude: number;
}): Promise<string> {
  const query = formEncode({ location: `${latitude},${longitude}`, key: settings.geocoderKey });
  const reply = await plain.send(`${settings.geocoder}ws/geocoder/v1/?${query}`, { credentials: 'omit' });
  const { result } = (await reply.json()) as Answer;
  if (!result?.address) throw new Error('No address');
  return result.address + (result.address_reference?.landmark_l2?.title ?? '');
}
