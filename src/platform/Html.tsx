import {
  HTMLContentModel,
  IMGElement,
  RenderHTML,
  defaultHTMLElementModels,
  useContentWidth,
  useIMGElementProps,
  useInternalRenderer,
  useNormalizedUrl,
  type CustomBlockRenderer,
  type MixedStyleDeclaration,
  type TNode,
} from '@native-html/render';
import { Component, createContext, use, useState, type ReactNode } from 'react';
import { ScrollView, Text, View, type TextStyle } from 'react-native';
import { visitors } from './drawable';
import { fontFamily } from './font';
import { ForeignPicture, isForeign } from './ForeignPicture';
import { Frame } from './Frame';
import { readable } from './markup';
import { addressFromOutside } from './outside';
import { isEndless, wordsIn } from './words';

interface HtmlProps {
  html: string;
  /** Relative addresses in it are completed by this one. */
  baseUrl: string;
  /** Shows embedded pages, too. */
  frames?: boolean;
  width: number;
  baseStyle?: MixedStyleDeclaration;
  /** Looks of elements, by tag and by class. */
  tags?: Record<string, MixedStyleDeclaration>;
  classes?: Record<string, MixedStyleDeclaration>;
  onLink: (address: string) => void;
}

/** Shows HTML from a server as views of the app's own. Scripts and style sheets in it count for nothing. */
export function Html({ html, baseUrl, frames = false, width, baseStyle, tags, classes, onLink }: HtmlProps) {
  const text = readable(html);
  return (
    <OrWords key={text} html={text} style={baseStyle as TextStyle}>
      <IsHelp value={frames}>
        <RenderHTML
          source={{ html: text, baseUrl }}
          contentWidth={width}
          baseStyle={baseStyle}
          tagsStyles={tags}
          classesStyles={classes}
          systemFonts={fonts}
          ignoredStyles={otherFonts}
          domVisitors={visitors}
          customHTMLElementModels={frames ? embedding : undefined}
          renderers={frames ? embedded : renderers}
          renderersProps={{
            a: { onPress: (_, address) => onLink(address) },
            img: { enableExperimentalPercentWidth: true },
          }}
          defaultTextProps={{ allowFontScaling: false }}
        />
      </IsHelp>
    </OrWords>
  );
}

/** Only the help's articles embed pages. */
const IsHelp = createContext(false);

interface OrWordsProps {
  html: string;
  style?: TextStyle;
  children: ReactNode;
}

/** A text that can't be drawn shows as its words, and the page around it stays. */
class OrWords extends Component<OrWordsProps, { hasFailed: boolean }> {
  state = { hasFailed: isEndless(this.props.html) };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  render() {
    const { html, style, children } = this.props;
    return this.state.hasFailed ? <Words {...{ html, style }} /> : children;
  }
}

function Words({ html, style }: Omit<OrWordsProps, 'children'>) {
  // An iPhone would draw nothing of it as one text: see `partTexts`.
  const [parts] = useState(() => wordsIn(html).match(/.+(\n.+){0,9}/g) ?? []);
  return (
    <View>
      {parts.map((part, place) => (
        <Text key={place} allowFontScaling={false} style={style}>
          {part}
        </Text>
      ))}
    </View>
  );
}

/** The app's own, whatever a text names. */
const fonts = fontFamily ? [fontFamily] : [];
const otherFonts = ['fontFamily' as const];

const embedding = {
  iframe: defaultHTMLElementModels.iframe.extend({ contentModel: HTMLContentModel.block }),
};

/** A narrower cell would break its figures. */
const leastCell = 64;

const columnsOf = ({ tagName, children }: TNode): number =>
  tagName === 'tr' ? children.length : Math.max(0, ...children.map(columnsOf));

/** Columns share the width that there is; where they are too many for that, they scroll sideways. */
const table: CustomBlockRenderer = function TextTable({ TDefaultRenderer, ...props }) {
  const room = useContentWidth();
  const [columns, fitting] = [columnsOf(props.tnode), Math.floor(room / leastCell)];
  const rows = <TDefaultRenderer {...props} />;
  if (columns <= fitting) return rows;
  // Half a column at the edge tells that there are more.
  const width = (columns * room) / (fitting - 0.5);
  return (
    <ScrollView horizontal persistentScrollbar>
      <View style={{ width }}>{rows}</View>
    </ScrollView>
  );
};

/** The width that something has, in a cell of a table or outside of any. */
function roomOf({ parent }: TNode, room: number): number {
  if (!parent) return room;
  return parent.tagName === 'tr' ? Math.max(room / parent.children.length, leastCell) : roomOf(parent, room);
}

/** A browser gets the address as part of a style, which a quote would end (react-native-web 0.21.4). */
const base64Picture = /^data:image\/[\w.+-]+;base64,[a-z\d+/= ]+$/i;

const img: CustomBlockRenderer = function TextPicture(props) {
  const isHelp = use(IsHelp);
  const room = roomOf(props.tnode, useContentWidth());
  const picture = { ...useIMGElementProps(props), contentWidth: room };
  const { uri = '' } = picture.source;
  if (base64Picture.test(uri)) return <IMGElement {...picture} />;
  const address = addressFromOutside(uri, undefined, isHelp);
  if (!address) return null;
  if (isForeign(address))
    return <ForeignPicture uri={address} alt={picture.alt} width={picture.width} room={room} />;
  return <IMGElement {...picture} source={{ uri: address }} />;
};

/** An embedded page, scaled down to the width that there is. */
const iframe: CustomBlockRenderer = function EmbeddedPage({ tnode }) {
  const room = useContentWidth();
  const address = addressFromOutside(useNormalizedUrl(tnode.attributes.src ?? ''));
  if (!address) return null;
  const wanted = Number(tnode.attributes.width) || room;
  const width = Math.min(wanted, room);
  const height = ((Number(tnode.attributes.height) || (wanted * 9) / 16) * width) / wanted;
  return <Frame uri={address} title={tnode.attributes.title} width={width} height={height} />;
};

/** Its marks are whole, keep off their texts, and stand beside the first line. */
const list: CustomBlockRenderer = function TextList(props) {
  const { Renderer, rendererProps } = useInternalRenderer(props.tnode.tagName as 'ul' | 'ol', props);
  const { fontSize = 14, lineHeight = fontSize * 1.4 } = props.tnode.styles.nativeTextFlow;
  return (
    <Renderer
      {...rendererProps}
      enableDynamicMarkerBoxWidth
      markerBoxStyle={{ paddingRight: 6 }}
      markerTextStyle={{ lineHeight }}
    />
  );
};

const renderers = { img, table, ul: list, ol: list };
const embedded = { ...renderers, iframe };
