/*
 * Renders the shared feedback form for problems, which asks for a related page too and sends both
 * through SaveGug.
 */
import { FeedbackForm } from '@/components/feedback/FeedbackForm';
import { SaveGug } from '@/components/feedback/requests';
import { describeProblem, needsText } from './texts';

export default function ProblemForm() {
  return (
    <FeedbackForm
      prompt={describeProblem}
      rules="《问题反馈须知》"
      area={{ heading: '相关页面', prompt: '选择相关页面' }}
      missing={needsText}
      fields={(Content, Page) => ({ Content, Page })}
      save={SaveGug}
      thanks="新增成功"
    />
  );
}
