import { RatingPage } from '@/components/rating/RatingPage';
import type { PartyProps } from './party';
import { customerRating, supplierRating } from './ratings';

const ratings = { CusList: customerRating, SupList: supplierRating };

/** How a customer or a supplier is judged. */
export default function PartyRating({ party }: PartyProps) {
  return <RatingPage rating={ratings[party.BillPage]} />;
}
