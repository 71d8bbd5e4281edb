import { AppEvents } from '@/services/events';
import { field } from '../layout/layout';
import { defineFormState } from './formState';

test('a form in progress outlives its page, until it is discarded or another user comes', () => {
  const form = defineFormState([
    field('PENO', '单号', 'text', { value: '自动生成单号' }),
    field('Descr', '备注'),
  ]);
  const enter = () => {
    form.saveState({
      headState: { Descr: '急' },
      otherState: { remark: '大' },
      commodityState: [{}, {}, {}],
    });
    form.saveState({ commodityState: [{ id: 1 }] });
  };
  const lines = form.CommodityState;
  enter();
  expect(form.HeadState).toEqual({ PENO: '自动生成单号', Descr: '急' });
  expect(lines).toEqual([{ id: 1 }]);

  for (const end of [form.restartState, () => AppEvents.emit('UserChanged', undefined)]) {
    enter();
    end();
    expect(form.HeadState).toEqual({ PENO: '自动生成单号', Descr: '' });
    expect(form.CommodityState).toEqual([]);
    expect(form.OtherState.remark).toBe('');
  }
});
