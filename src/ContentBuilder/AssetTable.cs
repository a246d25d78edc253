/*
 * Joins the names that a user can ask for to the methods that make the pictures, meshes and
 * sounds. Single entries are written out, while families such as heroes, maps and effects are
 * spread from their own tables, so a new row there brings its assets along. The part of a name
 * before the slash acts as a folder for Asset.IsMeantBy, which makes the names part of how the
 * builder is used.
 */
namespace ContentBuilder;

/// <summary>Everything that the builder makes, a line each.</summary>
public static class AssetTable
{
    /// <summary>
    /// The source tables are read once, when this field is initialized, but a recipe runs only when
    /// its Make is called; even a piece of music is created inside its lambda. Folders follow the
    /// names, not the order here: "heroes" means the pieces, pictures, addons, abilities, patterns
    /// and backgrounds, but not "busts/..." or "skins/...", which have folders of their own. A name
    /// without a slash, such as "icon", is met only by that word.
    /// </summary>
    public static readonly IReadOnlyList<Asset> All =
    [
        new("controls", ControlPictures.Build),
        new("icon", GameIcon.Build),
        new("frames", FramePictures.Build),
        new("knife-cuts", KnifeCuts.Build),
        .. SceneryTable.All.Keys.Select(name => new Asset($"scenery/{name}", output => SceneryTable.BuildMesh(name, output))),
        new("scenery/sprites", ScenerySprites.Build),
        new("boards/marks", BoardMarks.Build),
        new("boards/life", BoardLifePictures.Build),
        new("boards/table", TablePainter.Build),
        .. ContentCatalogue.Maps.Select(map => new Asset($"boards/{map.MapType}", output => BoardAssets.Build(map.MapType, output))),
        new("ui", UiPictures.Build),
        new("gamepad", GamepadPictures.Build),
        new("fight", FightPictures.Build),
        new("menu", MenuPictures.Build),
        .. HeroFigures.Pieces.Select(hero => new Asset($"heroes/{hero.Name}", output => HeroPieces.Build(hero, output))),
        .. HeroCast.All.Select(hero => new Asset($"grounds/{hero.Design.Name}", output => HeroPieces.BuildGround(hero.Design, output))),
        new("heroes/pictures", HeroPictures.Build),
        .. HeroCast.All.Select(hero => new Asset($"endings/{hero.Word}", output => HeroPictures.BuildLargeEndings(hero, output))),
        .. HeroCast.All.Select(hero => new Asset($"portraits/{hero.Word}", output => LivingPortraits.Build(hero, output))),
        .. HeroCast.All.Select(hero => new Asset($"busts/{hero.Word}", output => Busts.Build(hero, output))),
        .. HeroCast.All.Select(hero => new Asset($"skins/{hero.Word}", output => SkinPictures.Build(hero, output))),
        new("heroes/addons", HeroAddons.Build),
        new("heroes/abilities", HeroAddons.BuildLargeAbilities),
        new("heroes/patterns", HeroPatterns.Build),
        new("heroes/backgrounds", HeroBackgrounds.Build),
        new("title", TitlePicture.Build),
        new("stage/skies", MenuStage.BuildSkies),
        new("stage/table", MenuStage.BuildTable),
        new("stage/standards", MenuStage.BuildStandards),
        new("figures/random", MenuFigures.BuildEmptyBase),
        .. HeroCast.All.Select(hero => new Asset($"figures/{hero.Word}", output => MenuFigures.Build(hero, output))),
        new("packs", PackPictures.Build),
        new("promotion", PromotionPictures.Build),
        new("chapters", PackPictures.BuildTutorial),
        new("guides", GuidePictures.Build),
        new("achievements", AchievementPictures.Build),
        new("rulebook", RulebookPictures.Build),
        .. HeroPieces.SidekickModels.Select(piece =>
            new Asset($"sidekicks/{piece.Sidekick.Name}", output => HeroPieces.BuildSidekick(piece.Sidekick, piece.Model, output))),
        .. EffectTable.All.Select(effect => new Asset($"sounds/{effect.Id}", output => SoundAssets.Build(effect, output))),
        .. MusicTable.All.Select(piece => new Asset($"sounds/{piece.Key}", output => SoundAssets.Build(piece.Key, piece.Value(), output))),
        new("card-parts", CardParts.Build),
        .. CardPictures.Assets,
    ];
}
