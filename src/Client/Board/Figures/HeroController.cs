/*
 * Builds a hero's figure from its skin and its current form, and carves it anew when the form
 * changes. LoadFighterModel stores _skin and _form, which FindModel reads to look up a mesh
 * through Find and PutOnSkin. RefreshView compares the stored form with GetForm, so refreshes
 * without a change cost no lookup.
 */
namespace Client;

/// <summary>The figure of a hero, in the skin that its player chose. Alice and Jekyll and Hyde have several forms.</summary>
public sealed class HeroController : FighterController
{
    private const string MonocolorFolderName = "Monocolor", BasicFolderName = "Basic",
        MaterialPathFormat = "Materials/Heroes/{0}/{1} Material";
    private const float Lean = 12.6f, Scale = 1.3f, FootScale = 0.96f, Height = 2.6f;

    private SkinType _skin;
    private string _form = "";

    public override FighterType FighterType => FighterType.Hero;

    public override void RefreshView()
    {
        base.RefreshView();
        if (_form == GetForm())
            return;
        // Stored before the lookup, because FindModel reads it. If nothing is found, the old
        // carving stays and later refreshes don't try again for this form.
        _form = GetForm();
        if (FindModel() is { } model)
            Body?.Carve(model);
    }

    protected override FigureBody? LoadFighterModel(bool isFoe)
    {
        Object.Name = $"Hero {FighterCharacterType}";
        _skin = PlayedSkins.Of(FighterModel);
        ChangeColor = _skin == SkinType.Monocolor;
        _form = GetForm();
        if (FindModel() is not { } model)
            return null;
        // The cast goes by number, so both enums must give a hero the same value.
        var color = Colors.GetHeroColor((PlayerCharacterType)(int)FighterCharacterType);
        return FigureBody.Build(Object, new FigureBody.Design(
            FigureModels.GetBase(Sides.ColorOf(isFoe), isFoe, FighterCharacterType), FootScale, model, Scale, Lean,
            ChangeColor ? Color.White : color, Height));
    }

    /// <summary>
    /// The result is part of the model's name. Alice without a size component, or not Big, falls
    /// through to plain "Alice".
    /// </summary>
    private string GetForm() => FighterCharacterType switch
    {
        FighterCharacterType.Alice when FighterModel.GetFirstComponentOfType<AliceSizeComponent>()?.Size == AliceSize.Big => "Alice Big",
        FighterCharacterType.JekyllHyde => $"{GetPersonality()}",
        var character => $"{character}",
    };

    /// <summary>
    /// Without a game, a player at that index or the component, the answer is Jekyll.
    /// </summary>
    private JekyllAndHydePersonality GetPersonality() =>
        GameModel.Instance?.Players.ElementAtOrDefault(
            FighterModel.fighterID.PlayerID)?.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()?.Personality
            ?? JekyllAndHydePersonality.Jekyll;

    /// <summary>
    /// Tries the skin's folder, then Basic, then Sinbad in the skin's folder. For a Monocolor big
    /// Alice: Monocolor "Alice Big", Basic "Alice Big", Monocolor "Sinbad". Null if all three fail.
    /// </summary>
    private Carving? FindModel()
    {
        var folder = _skin == SkinType.Monocolor ? MonocolorFolderName : BasicFolderName;
        if (Find(folder, _form) is { } model)
            return model;
        DebugLogger_core.LogError($"Błąd podczas wczytywania bohatera: {_form}. Próba wczytania podstawoej skórki.");
        if (Find(BasicFolderName, _form) is { } plain)
            return plain;
        DebugLogger_core.LogError($"Błąd podczas wczytywania bohatera: {_form}. Wczytanie modelu dla sinbada");
        return Find(folder, $"{FighterCharacterType.Sinbad}");
    }

    /// <summary>
    /// Format doesn't parse the text it inserts, so the path still holds a "{0}" when FindBoth
    /// receives it with the name.
    /// </summary>
    private Carving? Find(string folder, string name) =>
        FigureModels.FindBoth(string.Format(FightersModelsPathFormat, folder, "{0} Model"), name, (path, file) =>
            FigureModels.Find(path) is { } mesh ? PutOnSkin(mesh, file) : null);

    private Mesh PutOnSkin(Mesh mesh, string name)
    {
        if (!PlayedSkins.IsPainted(_skin))
            return mesh;
        var painted = FigureModels.Repaint(mesh, string.Format(MaterialPathFormat, _skin, name));
        // Getting the same mesh back counts as a failed repaint; the figure then appears
        // unpainted.
        if (painted == mesh)
            DebugLogger_core.LogError($"Bład podczas wczytywaniu skina {_skin} dla {name}");
        return painted;
    }
}
