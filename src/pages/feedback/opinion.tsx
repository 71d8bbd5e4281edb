/*
 * Renders the shared feedback form for opinions, whose typed text goes out alone, as Content,
 * through SaveFeedback.
 */
import { FeedbackForm } from '@/components/feedback/FeedbackForm';
import { SaveFeedback } from '@/components/feedback/requests';
import { describeProblem } from './texts';

export default function OpinionForm() {
  return (
    <FeedbackForm
      prompt={describeProblem}
      rules="《意见反馈须知》"
      fields={(Content) => ({ Content })}
      save={SaveFeedback}
      thanks="提交成功"
    />
  );
}
