/*
 * Builds a panel with a scrolling list of paragraphs, one for each entry of Texts, to compare how
 * scripts, icons and inline tags are set. Build nests the list in a clipping view and ties both to
 * the scrollbar made by Bar; Paragraph adds a heading and a text to the list. The list's height
 * follows from its contents, so a new entry needs no change to the layout.
 */
namespace Workbench;

/// <summary>The same rule in seven scripts, with icons in its lines, in a list that scrolls.</summary>
internal static class ScriptTexts
{
    /// <summary>
    /// The tags stay within the strings and are resolved by the label. The last entry is no
    /// translation: it tries digits and coloured words.
    /// </summary>
    private static readonly (string Language, string Text)[] Texts =
    [
        ("ENGLISH",
            "Move your fighter up to <icon=ic_move> <b>3 spaces</b>, then attack <icon=ic_swords> a neighbour. "
            + "The defender may <i>answer</i> with <icon=ic_defense_filled> cards."),
        ("РУССКИЙ",
            "Передвиньте бойца на <icon=ic_move> <b>3 клетки</b> и атакуйте <icon=ic_swords> соседа. Защитник "
            + "может <i>сразу</i> ответить картой <icon=ic_defense_filled> с руки."),
        ("ΕΛΛΗΝΙΚΑ",
            "Μετακίνησε τον μαχητή έως <icon=ic_move> <b>3 θέσεις</b> και κάνε επίθεση <icon=ic_swords> σε "
            + "γείτονα. Ο αμυνόμενος απαντά με κάρτα <icon=ic_defense_filled>."),
        ("日本語", "ファイターを最大<icon=ic_move><b>３マス</b>動かし、隣の敵を攻撃<icon=ic_swords>します。守る側は手札の<icon=ic_defense_filled>カードで応じます。"),
        ("한국어",
            "전사를 최대 <icon=ic_move> <b>3칸</b> 움직인 다음 이웃한 적을 공격 <icon=ic_swords> 합니다. 방어하는 쪽은 손에서 <icon=ic_defense_filled> 카드로 맞설 수 있습니다."),
        ("简体中文", "将你的战士移动至多<icon=ic_move><b>3格</b>，然后攻击<icon=ic_swords>相邻的敌人。防守方可以从手牌中打出<icon=ic_defense_filled>牌应对。"),
        ("繁體中文", "將你的戰士移動至多<icon=ic_move><b>3格</b>，然後攻擊<icon=ic_swords>相鄰的敵人。防守方可以從手牌中打出<icon=ic_defense_filled>牌應對。"),
        ("0123456789",
            "Type sizes, line ends and the gaps for icons are the same in every window: "
            + "<color=#F7E623>gold</color>, <color=#8FC3EE>steel</color>, <color=#FF8A7A>embers</color> "
            + "<icon=ic_attack_filled> and <icon=ic_scheme_filled>."),
    ];

    public static SceneObject Build(SceneObject canvas) => Ui.Panel(canvas, "Texts", panel =>
    {
        var view = SceneObject.New("View", panel, o =>
        {
            // The wider margin of 34 on the right keeps the text clear of the bar, which covers
            // the strip from 14 to 30 off the panel's edge.
            o.Rect!.Stretch(12, 12, 34, 12);
            o.Add<RectMask>();
            o.Add<Image>(i => i.Color = Color.Clear); // takes the wheel and the drag
        });
        var list = Ui.Column(view, "List", column =>
        {
            foreach (var (language, text) in Texts)
                Paragraph(column, language, text);
        }, 5, 12);
        var rect = list.Rect!;
        // The list hangs from the view's upper edge at full width. With the pivot at the top, the
        // height set by the fitter grows downwards and the first paragraph stays in place.
        rect.AnchorMin = new Vector2(0, 1);
        rect.AnchorMax = Vector2.One;
        rect.Pivot = new Vector2(0.5f, 1);
        rect.OffsetMin = rect.OffsetMax = Vector2.Zero;
        list.Add<SizeFitter>(f => f.Height = Fit.Preferred);
        var bar = Bar(panel);
        // Comes last because it needs the finished list, view and bar.
        view.Add<ScrollView>(s =>
        {
            s.Content = rect;
            s.Viewport = view.Rect;
            s.Horizontal = false;
            s.VerticalBar = bar;
        });
    });

    private static Scrollbar Bar(SceneObject panel) => SceneObject.New<Scrollbar>("Bar", panel, b =>
    {
        b.Rect!.AnchorMin = new Vector2(1, 0);
        b.Rect.AnchorMax = Vector2.One;
        b.Rect.OffsetMin = new Vector2(-30, 18);
        b.Rect.OffsetMax = new Vector2(-14, -18);
        b.Object.Add<Image>(i =>
        {
            i.Sprite = Theme.Sprite("plate");
            i.Kind = ImageKind.Sliced;
            i.Color = Theme.Ink;
        });
        var handle = Ui.Picture(b.Object, "Handle", "plate", Theme.FrameGrey);
        // The handle has to receive the pointer itself to be dragged.
        handle.CatchesPointer = true;
        b.Axis = Axis.Y;
        b.HandleRect = handle.Rect;
        b.TargetGraphic = handle;
    });

    private static void Paragraph(SceneObject column, string language, string text)
    {
        Ui.Text(column, language, language, 14, "Capitals", Theme.Reachable);
        // The label ignores the pointer so that wheel and drag reach the clear image of the view
        // behind it. SetText follows once font, size and colour are in place.
        SceneObject.New<TextWithIcon_Core>("Text", column, label =>
        {
            label.Font = Resources.Font("Text");
            label.Size = Theme.TextSize;
            label.Color = Theme.Cream;
            label.Align = Align.UpperLeft;
            label.CatchesPointer = false;
        }).SetText(text);
    }
}
