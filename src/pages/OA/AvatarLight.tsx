import { Portrait } from '@/components/ui/Portrait';

/** The author of a report or a comment. */
export const AvatarLight = ({ UserName }: { UserName: string }) =>
  UserName !== '' && <Portrait name={UserName} />;
