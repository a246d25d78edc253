namespace Client;

/// <summary>What mouse and keyboard do: in each row a mouse or the caps of some keys, and a text beside them.</summary>
internal static class RulebookMouseAndKeys
{
    private const string Wheel = "ic_mouse_wheel", LeftButton = "ic_lmb", RightButton = "right button", Arrows = "arrows";
    private const float RowHeight = 49, KeysWidth = 316, CapSize = 42, MouseSize = 49;

    private static readonly TextStyle CapStyle = TextStyle.Body.OnPaper.Centred with { Font = "Label", Size = 22, OneLine = true };

    private static readonly (string[] Keys, string Use)[] Rows =
    [
        ([Wheel], "Zoom"), ([LeftButton], "Drag"), ([RightButton], "Card"), (["W", "A", "S", "D"], "Board"), (["M"], "Maneuver"),
        (["LKey_Key Space"], "Confirm"), (["Backspace"], "Back"), ([Arrows, "Enter"], "Focus"), (["PgUp", "PgDn"], "Scroll"),
        (["Q", "E"], "Chapters"), (["Esc"], "Escape"), (["F1"], "Help"),
    ];

    public static void Build(SceneObject column) => Ui.Column(column, "Mouse And Keys", table =>
    {
        foreach (var (keys, use) in Rows)
            Ui.Row(table, use, row =>
            {
                Ui.Row(row, "Keys", caps =>
                {
                    foreach (var key in keys)
                        BuildKey(caps, key);
                }, gap: 10).Size(KeysWidth, RowHeight);
                Ui.Text(row, $"LKey_Controls {use}", RulebookPage.Text).Flexible();
            }, gap: 20);
    }, gap: 0);

    private static void BuildKey(SceneObject caps, string key)
    {
        if (key == Wheel)
            BuildMouse(caps, SpritesManager_core.GetSpriteForGamepadButtonIcon(key));
        else if (key == LeftButton)
            BuildMouse(caps, SpritesManager_core.GetSpriteFromUIAtlas(key));
        else if (key == RightButton)
            BuildMouse(caps, SpritesManager_core.GetSpriteFromUIAtlas(LeftButton)).LocalScale = new Vector3(-1, 1, 1);
        else if (key == Arrows)
            foreach (var angle in (ReadOnlySpan<float>)[-90, 180, 0, 90])
                BuildCap(caps, cap => Ui.Icon(cap, "plain-arrow", 22, Theme.Ink).Place.LocalAngles = new Vector3(0, 0, angle));
        else
            BuildCap(caps, cap => Ui.Text(cap, key, CapStyle));
    }

    private static Place BuildMouse(SceneObject caps, Sprite? picture)
    {
        var mouse = SceneObject.New("Mouse", caps).Size(CapSize, MouseSize);
        return Ui.Picture(mouse, "Picture", picture).Pin(width: MouseSize, height: MouseSize).Place;
    }

    private static void BuildCap(SceneObject caps, Action<SceneObject> print) => Ui.Row(caps, "Key", cap =>
    {
        cap.Size(height: CapSize).MinWidth(CapSize).Get<LinearGroup>()!.Padding = new Padding(10, 10, 0, 0);
        Ui.Plate(cap);
        print(cap);
    }, gap: 0, Align.MiddleCentre);
}
