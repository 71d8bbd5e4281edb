import { useRoute } from '@react-navigation/native';
import { FeedbackForm, type FeedbackFormProps } from '@/components/feedback/FeedbackForm';
import { SaveFeedback, SaveGug } from '@/components/feedback/requests';

const describeProblem =
  '请尽可能详细地输入您遇到的问题，包括时间、问题发生的页面、进行什么样的操作、出现的具体问题和细节，以便我们更快地处理您的问题（至少5个字）';

/** What staff tell the makers of the app, by the keys of the pages. */
const kinds: Readonly<Record<string, FeedbackFormProps>> = {
  ProblemFeedback: {
    prompt: describeProblem,
    rules: '《意见反馈须知》',
    fields: (Content) => ({ Content }),
    save: SaveFeedback,
    thanks: '提交成功',
  },
  BugFeedback: {
    prompt: describeProblem,
    rules: '《问题反馈须知》',
    area: { heading: '相关页面', prompt: '选择相关页面' },
    fields: (Content, Page) => ({ Content, Page }),
    save: SaveGug,
    thanks: '新增成功',
  },
  // Requirements come in among the opinions, marked as what they are.
  ProposedSubmission: {
    prompt:
      '请尽可能详细地输入您的需求，包括但不仅限于图表类型，图表分析的内容等，帮助我们持续改进产品功能，提升产品体验',
    rules: '《需求提交须知》',
    area: { heading: '图表类型', prompt: '选择图表类型', optional: true },
    fields: (text, chart) => ({ Content: `【需求${chart && `：${chart}`}】${text}` }),
    save: SaveFeedback,
    thanks: '提交成功',
  },
};

export default function Feedback() {
  return <FeedbackForm {...kinds[useRoute().name]} />;
}
