namespace Client.Board;

/// <summary>The figure of a hero, in the skin that its player chose.</summary>
public sealed class HeroController : FighterController
{
    private const string monocolorFolderName = "Monocolor", basicFolderName = "Basic", heroMaterialsPathFormat = "Materials/Heroes/{0}/{1} Material";
    private const float Lean = 12.6f, Scale = 1.3f, FootScale = 1.12f;

    public override FighterType FighterType => FighterType.Hero;

    protected override FigureBody? loadFighterModel(bool isOfSecondTeam)
    {
        Object.Name = $"Hero {FighterCharacterType}";
        var skin = FighterModel.GetFirstComponentOfType<Skin_core>() is { } chosen ? EnumsLogic.ToSkinType(chosen.SkinType) : SkinType.Basic;
        changeColor = skin == SkinType.Monocolor;
        var color = Colors.GetHeroColor((PlayerCharacterType)(int)FighterCharacterType);
        var body = FindModel(skin == SkinType.Monocolor ? monocolorFolderName : basicFolderName) ?? FigureModels.GetPawn(color);
        if (skin is SkinType.EarlyAccessSpecial or SkinType.Eighties)
            body = FigureModels.Repaint(body, string.Format(heroMaterialsPathFormat, skin, FighterCharacterType));
        return FigureBody.Build(Object, new FigureBody.Design(
            FigureModels.GetBase(color, isOfSecondTeam, FighterCharacterType), FootScale, body, Scale, Lean, changeColor ? Color.White : color, 2.6f));
    }

    private Mesh? FindModel(string folder)
    {
        var name = $"{FighterCharacterType}";
        return Find(folder) ?? Find(basicFolderName);

        Mesh? Find(string from) => FigureModels.Find(string.Format(fighersModelsPathFormat, from, name + " Model"));
    }
}
