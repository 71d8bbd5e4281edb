/*
 * Renders the shared feedback form for requirements, with an optional chart type folded into the
 * text.
 */
import { FeedbackForm } from '@/components/feedback/FeedbackForm';
import { SaveFeedback } from '@/components/feedback/requests';
import { needsText } from './texts';

/** Requirements come in among the opinions, marked as what they are. */
export default function RequirementForm() {
  // Chart 饼图 and text 好 give 【需求：饼图】好; an empty chart gives 【需求】好.
  return (
    <FeedbackForm
      prompt="请尽可能详细地输入您的需求，包括但不仅限于图表类型，图表分析的内容等，帮助我们持续改进产品功能，提升产品体验"
      rules="《需求提交须知》"
      area={{ heading: '图表类型', prompt: '选择图表类型', optional: true }}
      missing={needsText}
      fields={(text, chart) => ({ Content: `【需求${chart && `：${chart}`}】${text}` })}
      save={SaveFeedback}
      thanks="提交成功"
    />
  );
}
