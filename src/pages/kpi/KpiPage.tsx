import { useRoute } from '@react-navigation/native';
import { RatingPage } from '@/components/rating/RatingPage';
import { subjectOf } from './subjects';

/** How a person or a department performs. */
export default function KpiPage() {
  return <RatingPage rating={subjectOf(useRoute().name).rating} />;
}
