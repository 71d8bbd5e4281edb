import {
  HTMLContentModel,
  RenderHTML,
  defaultHTMLElementModels,
  useContentWidth,
  useNormalizedUrl,
  type CustomBlockRenderer,
  type MixedStyleDeclaration,
} from '@native-html/render';
import { Frame } from './Frame';

interface HtmlProps {
  html: string;
  /** Relative addresses in it are completed by this one. */
  baseUrl?: string;
  width: number;
  baseStyle?: MixedStyleDeclaration;
  /** Looks of elements, by tag and by class. */
  tags?: Record<string, MixedStyleDeclaration>;
  classes?: Record<string, MixedStyleDeclaration>;
  onLink: (address: string) => void;
}

/** Shows HTML from a server as views of the app's own. Scripts, forms and style sheets in it count for nothing. */
export function Html({ html, baseUrl, width, baseStyle, tags, classes, onLink }: HtmlProps) {
  return (
    <RenderHTML
      source={{ html, baseUrl }}
      contentWidth={width}
      baseStyle={baseStyle}
      tagsStyles={tags}
      classesStyles={classes}
      systemFonts={fonts}
      customHTMLElementModels={models}
      renderers={renderers}
      renderersProps={{
        a: { onPress: (_, address) => onLink(address) },
        img: { enableExperimentalPercentWidth: true },
        ul: list,
        ol: list,
      }}
      defaultTextProps={{ allowFontScaling: false }}
    />
  );
}

const fonts = ['inherit'];
/** Keeps the marks off their texts. */
const list = { markerBoxStyle: { paddingRight: 6 } };

const models = {
  iframe: defaultHTMLElementModels.iframe.extend({ contentModel: HTMLContentModel.block }),
};

/** An embedded page, scaled down to the width that there is. */
const iframe: CustomBlockRenderer = function EmbeddedPage({ tnode }) {
  const room = useContentWidth();
  const address = useNormalizedUrl(tnode.attributes.src ?? '');
  if (!/^https?:/i.test(address)) return null;
  const wanted = Number(tnode.attributes.width) || room;
  const width = Math.min(wanted, room);
  const height = ((Number(tnode.attributes.height) || (wanted * 9) / 16) * width) / wanted;
  return <Frame uri={address} title={tnode.attributes.title} width={width} height={height} />;
};

const renderers = { iframe };
