interface Suggestion {
  title: string;
  subTitle?: string;
}

/** A row of the conversation with the assistant. */
export interface SmartMessage {
  id: number;
  /** The assistant's stand at the left. */
  direction: 'left' | 'right';
  type: 'question' | 'answer';
  content: string;
  list: Suggestion[];
  /** The answer is on its way. */
  loading: boolean;
}

const greeting = '这里是统计小助手，请问你想问什么呢?';

export const CountData: readonly SmartMessage[] = [
  {
    id: 1,
    direction: 'left',
    type: 'question',
    content: greeting,
    list: [{ title: greeting }],
    loading: false,
  },
  {
    id: 2,
    direction: 'right',
    type: 'question',
    content: '请给我关于型号相关的统计',
    list: [],
    loading: false,
  },
  {
    id: 3,
    direction: 'left',
    type: 'answer',
    content: '',
    list: [
      { title: '型号统计', subTitle: 'top10型号相关的统计' },
      { title: '型号利润统计', subTitle: 'top10型号利润相关的统计' },
    ],
    loading: false,
  },
];

/** As long as nobody answers, everybody hears this. */
const answer: Suggestion[] = [
  { title: '品牌统计', subTitle: '关于top10品牌销量的统计' },
  { title: '积压库存统计', subTitle: '库存积压天数top10的统计' },
];

/** The conversation after a question, and the id of the answer that it waits for. */
export function asked(messages: readonly SmartMessage[], content: string) {
  const last = messages[messages.length - 1].id;
  const rows: SmartMessage[] = [
    { id: last + 1, direction: 'right', type: 'question', content, list: [], loading: false },
    { id: last + 2, direction: 'left', type: 'answer', content: '', list: [], loading: true },
  ];
  return [...messages, ...rows];
}

export const answered = (messages: readonly SmartMessage[], id: number) =>
  messages.map((message) => (message.id === id ? { ...message, list: answer, loading: false } : message));
