/*
 * Shows the login form, checks the input and hands it to logIn, whose message becomes the toast; a
 * success leads on to TabRoutes. When the form opens, a stored session skips it, and otherwise the
 * customer code decides which server is asked. That code is stored as the server again whenever it
 * is edited, so the login itself only reads what is already set. The button for the verification
 * code sends the same tidied phone number and user name as the login and then blocks itself for 60
 * seconds.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { FadeIn } from '@/components/ui/FadeIn';
import { Icon } from '@/components/ui/Icon';
import { KeyboardRoom } from '@/components/ui/KeyboardRoom';
import { Text, type InputHandle } from '@/components/ui/Text';
import { AppColor, finger, fontSizeMap, radius, space } from '@/components/ui/theme';
import { Form } from '@/platform/Form';
import { reasonIn, write } from '@/services/ask';
import { agreementPage } from '@/services/constants';
import { returnToForm } from '@/services/drafts';
import { formEncode } from '@/services/endpoints';
import { $ShowToast } from '@/services/events';
import { textOf } from '@/services/format';
import { resetTo } from '@/services/navigation';
import { processWide } from '@/services/processWide';
import { getLoginData, sessionKey, type LoginFields } from '@/services/session';
import { Field } from './Field';
import { logIn, setDomainFn } from './logIn';
import { useCountdown } from './useCountdown';

/** Phone keyboards add them, and address books put them into numbers. */
const withoutBlanks = ({ Mobile, UserNo, YZM, ...form }: LoginFields): LoginFields => ({
  ...form,
  Mobile: Mobile.replace(/[\s-]/g, ''),
  UserNo: UserNo.trim(),
  YZM: YZM.trim(),
});

export function LoginFrom() {
  // Holds the text as typed. Blanks come off only on sending, where "138-0000 0000" becomes
  // "13800000000"; the password goes out unchanged, since a blank may belong to it.
  const [form, setForm] = useState<LoginFields>({ Mobile: '', UserNo: '', Password: '', YZM: '' });
  const [customerCode, setCustomerCode] = useState('');
  useStoredSession(customerCode.trim());
  const [agreed, setAgreed] = useState(false);
  const [running, setRunning] = useState(false);
  const userNo = useRef<InputHandle>(null);
  const password = useRef<InputHandle>(null);

  const bind = (field: keyof LoginFields) => ({
    value: form[field],
    // Builds on the latest state and not on the rendered one, so that two fields filled in at the
    // same moment, as by a password manager, don't overwrite each other.
    onChangeText: (text: string) => setForm((now) => ({ ...now, [field]: text })),
  });

  async function OnLogin() {
    // The disabled button isn't enough: the "go" key of the keyboard calls this too while a login
    // is running.
    if (running) return;
    // Phone number and verification code may stay empty. A user name of blanks counts as missing,
    // a password of blanks doesn't.
    if (!form.UserNo.trim() || !form.Password)
      return $ShowToast({ type: 'error', text: '账号或密码不能为空' });
    if (!agreed) return $ShowToast({ type: 'error', text: '请阅读条款' });
    setRunning(true);
    // logIn turns its failures into a message and doesn't reject, so the button is released again
    // after a failed login too.
    const message = await logIn(withoutBlanks(form), customerCode.trim());
    setRunning(false);
    $ShowToast(message);
    // A missing post comes as a warning, and it keeps the user on the form just as an error does.
    if (message.type !== 'success') return;
    returnToForm();
    resetTo('TabRoutes');
  }

  return (
    <KeyboardRoom>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <FadeIn style={styles.column}>
          <Text kind="headline" role="heading" style={styles.heading}>
            用户登录
          </Text>
          <Form>
            <Field
              icon="ion/phone-portrait-outline"
              placeholder="请输入手机号"
              keyboardType="phone-pad"
              autoComplete="tel"
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => userNo.current?.focus()}
              {...bind('Mobile')}
            />
            <Field
              ref={userNo}
              icon="ion/person-outline"
              placeholder="请输入用户名"
              autoComplete="username"
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => password.current?.focus()}
              {...bind('UserNo')}
            />
            <Field
              ref={password}
              icon="material/account-lock-outline"
              placeholder="请输入密码"
              secureTextEntry
              autoComplete="current-password"
              returnKeyType="go"
              onSubmitEditing={OnLogin}
              {...bind('Password')}
            />
            <Field
              icon="ion/shield-checkmark-outline"
              placeholder="请输入验证码"
              keyboardType="number-pad"
              autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
              returnKeyType="go"
              onSubmitEditing={OnLogin}
              {...bind('YZM')}
            >
              <SendCodeButton form={form} />
            </Field>
            <Field
              icon="ion/business-outline"
              placeholder="客户编码（可为空）"
              returnKeyType="go"
              onSubmitEditing={OnLogin}
              value={customerCode}
              onChangeText={(text) => {
                setCustomerCode(text);
                // Runs at each change. An unfinished or unknown code selects the default server,
                // and the tenant's server is selected once the code matches exactly.
                setDomainFn(text.trim());
              }}
            />
          </Form>
          <Btn
            title={running ? '登录中...' : '登录'}
            disabled={running}
            onPress={OnLogin}
            btnStyle={styles.login}
            textStyle={styles.loginTitle}
          />
          <Agreement agreed={agreed} toggle={() => setAgreed(!agreed)} />
        </FadeIn>
      </ScrollView>
    </KeyboardRoom>
  );
}

/**
 * Somebody who is still logged in goes on at once. For anybody else only the customer code names the server, also after a
 * session that can't be read.
 */
function useStoredSession(customerCode: string) {
  // The effect runs once, but this reads the code of the latest render. If somebody types a code
  // while the session is still being read, that code's server is set and not the one for an empty
  // field.
  const start = useEffectEvent(() => (sessionKey() ? resetTo('TabRoutes') : setDomainFn(customerCode)));
  useEffect(() => {
    processWide.$isLoginPage = true;
    // One that can't be read is none.
    getLoginData().then(start, start);
    // The flag holds only as long as the form is mounted.
    return () => {
      processWide.$isLoginPage = false;
    };
  }, []);
}

/**
 * Serves twice: it marks a reply as a refusal, and it decides whether the hint about the phone
 * number and user name is added.
 */
const notSent = '发送失败';

/**
 * A reason that isn't a string, or has no usable words, gives the general text. Words such as
 * "发送失败！" get the hint appended; other words are shown as they are.
 */
function tellOfCode(reason: unknown): string {
  const words = typeof reason === 'string' && reasonIn(reason);
  if (!words) return '验证码发送失败，请重试';
  return words.includes(notSent) ? `${words}请检查手机号或用户名是否正确` : words;
}

/**
 * Sends just the phone number and user name. A reply counts as refused only if its message
 * contains 发送失败; undefined lets it pass.
 */
const SendCode = ({ Mobile, UserNo }: LoginFields) =>
  write<{ Msg: string }>(
    '_login.ashx?action=SendCode',
    {
      body: formEncode({ Mobile, UserNo }),
      // Whatever else is said to a code, it is on its way: "如非本人操作，请忽略".
      refusal: ({ Msg }) => (textOf(Msg).includes(notSent) ? Msg : undefined),
    },
    tellOfCode,
  );

function SendCodeButton({ form }: { form: LoginFields }) {
  const { left, start } = useCountdown(60);

  async function sendcode() {
    // Without a reply the countdown doesn't start, so the user can try again at once.
    if (!(await SendCode(withoutBlanks(form)))) return;
    start();
    $ShowToast({ type: 'success', text: '发送成功！' });
  }

  // The countdown gives 0 before its first start and after its end, so the button is open at both
  // times and closed from 60 down to 1.
  const waiting = left > 0;
  return (
    <Pressable accessibilityRole="button" disabled={waiting} onPress={sendcode} style={styles.code}>
      <Text
        kind="note"
        tone={waiting ? 'hint' : 'white'}
        style={[styles.pill, waiting && styles.waitingPill]}
      >
        {waiting ? `重新发送(${left})` : '获取验证码'}
      </Text>
    </Pressable>
  );
}

function Agreement({ agreed, toggle }: { agreed: boolean; toggle: () => void }) {
  const navigation = useNavigation();
  // A link inside the sentence takes the tap for itself, so opening a document doesn't tick or
  // untick the agreement. The page "index" is the privacy policy, "user" the user agreement.
  const link = (title: string, page: 'index' | 'user') => (
    <Text
      kind="same"
      tone="blue"
      role="link"
      style={styles.link}
      onPress={() => navigation.navigate('WebLoad', { url: agreementPage(page) })}
    >
      {title}
    </Text>
  );
  // Circle and sentence both toggle. The circle has no text of its own, so its label repeats the
  // whole sentence for screen readers.
  return (
    <View style={styles.agreement}>
      <Pressable
        accessibilityRole="radio"
        accessibilityLabel="我已阅读并同意《用户协议》和《隐私政策》"
        aria-checked={agreed}
        onPress={toggle}
        style={styles.radio}
      >
        <Icon
          name={agreed ? 'ion/radio-button-on' : 'ion/radio-button-off'}
          color={agreed ? AppColor.MianColor : AppColor.ColorGrey}
        />
      </Pressable>
      <Text kind="note" style={styles.agreementText} onPress={toggle}>
        我已阅读并同意{link('《用户协议》', 'user')}和{link('《隐私政策》', 'index')}
      </Text>
    </View>
  );
}

/**
 * The radio is as large as a finger, and its negative margin moves the icon back towards the
 * column's edge. The sentence has the same line height, so its first line stands level with the
 * icon. The pill needs overflow hidden for its round corners to clip the background of a text on
 * iOS.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingHorizontal: space.xl, paddingBottom: space.xl },
  column: { gap: space.md },
  heading: { marginVertical: space.lg },
  code: { minHeight: finger, justifyContent: 'center' },
  pill: {
    paddingHorizontal: space.md,
    paddingVertical: 6,
    borderRadius: radius.lg,
    overflow: 'hidden',
    backgroundColor: AppColor.Color6,
  },
  waitingPill: { backgroundColor: AppColor.LightGreyBackground },
  login: { marginTop: space.md, paddingVertical: 14, borderRadius: radius.lg },
  loginTitle: { fontSize: fontSizeMap.md },
  agreement: { flexDirection: 'row', alignItems: 'center' },
  radio: {
    width: finger,
    height: finger,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: -space.md,
  },
  link: { paddingVertical: space.md },
  agreementText: { flexShrink: 1, lineHeight: finger },
});
