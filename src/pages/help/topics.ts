export interface HelpTopic {
  title: string;
  /** The article that answers it. */
  key: string;
}

export const Help_Commonhead = [
  { title: '常见问题', key: 'CommonProblem' },
  { title: '常见问题2', key: 'CommonProblem2' },
  { title: '常见问题3', key: 'CommonProblem3' },
  { title: '常见问题4', key: 'CommonProblem4' },
  { title: '常见问题5', key: 'CommonProblem5' },
  { title: '常见问题6', key: 'CommonProblem6' },
  { title: '常见问题7', key: 'CommonProblem7' },
] as const;

const alike = (count: number, title: string): HelpTopic[] =>
  Array.from({ length: count }, () => ({ title, key: 'test' }));

/** The topics of each tab. */
export const Help_List: Record<(typeof Help_Commonhead)[number]['key'], HelpTopic[]> = {
  CommonProblem: [
    { title: 'Tessary使用指南', key: 'guide' },
    { title: '如何自定义工作台', key: 'CustomWorkbench' },
    { title: '如何自定义表单字段', key: 'test' },
    { title: '如何接受消息通知', key: 'test' },
    ...alike(13, '如何开启'),
    { title: '你好啊', key: 'test' },
  ],
  CommonProblem2: alike(5, 'Help_CommonProblem2'),
  CommonProblem3: alike(5, 'Help_CommonProblem3'),
  CommonProblem4: [],
  CommonProblem5: [],
  CommonProblem6: [],
  CommonProblem7: [],
};

const allTopics = Help_Commonhead.flatMap(({ key }) => Help_List[key]);

/** The topics whose title holds the text, in their order; all of them when there is none. */
export const searchTopics = (text: string): HelpTopic[] =>
  allTopics.filter(({ title }) => title.includes(text.trim()));
