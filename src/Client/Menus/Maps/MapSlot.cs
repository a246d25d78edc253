namespace Client;

/// <summary>One board of the carousel; away from the middle it is darker. The board with doors has a note about them.</summary>
public sealed class MapSlot : Component
{
    public const string DoorsRuleKey = "LKey_Doors Category";

    private const float NoteSeconds = 0.4f;

    public static readonly Vector2 Size = MapSlotView.SizeFor(1080);

    private MapSlotView _view = null!;
    private HorizontalPicker _picker = null!;
    private SceneObject? _note;
    private Button _noteButton = null!;

    public MapSlotData MapSlotData { get; private set; } = null!;
    public bool HasDoors => MapSlotData.MapType == MapType.Zovevu;

    /// <param name="picker">Takes the slot.</param>
    /// <param name="data">The board, or chance.</param>
    /// <param name="maps">Among which chance would choose.</param>
    /// <param name="clicked">Called with the slot.</param>
    /// <param name="helpClicked">Opens the rule about doors.</param>
    public static MapSlot Build(HorizontalPicker picker, MapSlotData data, IReadOnlyList<MapType> maps, Action<MapSlot> clicked,
        Action helpClicked) =>
        SceneObject.New<MapSlot>(data.MapType == MapType.Invalid ? "Random" : $"{data.MapType}", picker.elementsContainer.Object, slot =>
        {
            var o = slot.Size(Size.X, Size.Y).Object;
            slot.MapSlotData = data;
            slot._picker = picker;
            slot._view = MapSlotView.Build(o);
            slot._view.SetupMapSlot(data, maps);
            // The carousel holds the focus for its boards.
            Ui.Shade(o, Color.Clear).Named("Choose").Object.Add<Button>(button =>
            {
                button.Transition = Transition.None;
                button.Object.Add<PlaySoundOnClick>();
                button.Clicked += () => clicked(slot);
            });
            if (slot.HasDoors)
                slot.BuildNote(helpClicked);
        });

    /// <returns>False when no note was open.</returns>
    public bool TryCloseNote()
    {
        if (_note is not { ActiveInHierarchy: true })
            return false;
        _noteButton.Click();
        return true;
    }

    protected override void AfterUpdates() =>
        _view.Highlight((Place.LocalScale.X - _picker.minScaleOfElements) / (1 - _picker.minScaleOfElements));

    private void BuildNote(Action helpClicked)
    {
        var note = _note = Ui.Sheet(Object, sheet =>
        {
            Ui.Text(sheet, DoorsRuleKey, TextStyle.SectionHead);
            Ui.Text(sheet, "LKey_Doors Note", TextStyle.Body);
            Ui.Row(sheet, row => Ui.Button(row, "LKey_PauseRulebook", icon: "open-book", clicked: helpClicked, style: TextStyle.SmallButton)
                .Size(height: 48).Glyph(ActionType.Help).Focus().ignoreOnAutomaticTransitions = true, align: Align.MiddleLeft);
        }, padding: 26).Named("Note").Pin(right: 24, top: 24, width: 396).Hidden();
        var button = _noteButton = Ui.RoundButton(Object, "ic_questionmark").Named("Info").Pin(right: 0, top: 0);
        button.Rect!.Pivot = new Vector2(0.5f);
        button.Rect.AnchoredPosition = new Vector2(-32);
        button.Focus().ignoreOnAutomaticTransitions = true;
        var icon = button.Object.Child("Icon")!.Get<Image>()!;
        var fade = icon.Object.Add<AnimatedLayout>();
        button.Clicked += () =>
        {
            note.SetActive(!note.ActiveSelf);
            AnimationHelper_core.ChangeImageIconWithFade(fade, icon, Theme.Sprite(note.ActiveSelf ? "icon-close" : "ic_questionmark"),
                NoteSeconds);
            Tweens.KillAll(icon.Place);
            Tweens.LocalRotation(icon.Place, new Vector3(0, 0, note.ActiveSelf ? 90 : 0), NoteSeconds);
        };
    }
}
