import { useState } from 'react';
import { RichText } from '@/platform/RichText';
import { asHtml } from './storedText';

interface RichInputProps {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
}

/** Takes a text with formats. As long as nobody changes it, it stays as it was stored. */
export function RichInput({ value, placeholder, onChange }: RichInputProps) {
  const [opened] = useState(value);
  return (
    <RichText
      start={opened && asHtml(opened)}
      placeholder={placeholder}
      onChange={(html = opened) => onChange(html)}
    />
  );
}
