import { Fragment } from 'react';
import { useUser } from '@/services/state';
import { BusBottom } from './body/BusBottom';
import { HomeChart } from './body/HomeChart';
import { HomeMenu } from './body/HomeMenu';
import { RealtimeData } from './body/RealtimeData';

/** What staff see first. Nothing of another account's stays. */
export default function HomeMain() {
  const { role, app_channel } = useUser();
  if (role !== 'admin') return <BusBottom key={app_channel} />;
  return (
    <Fragment key={app_channel}>
      <HomeMenu />
      <RealtimeData />
      <HomeChart />
    </Fragment>
  );
}
