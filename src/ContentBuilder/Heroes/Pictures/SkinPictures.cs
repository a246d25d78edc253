/*
 * Writes a hero's living portrait, endings, bust and still portrait for each special skin, all
 * from one sculptor per skin. The still portrait gets a canvas of its own, as DrawAvatar leaves
 * its clip behind.
 */
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>The portraits, endings and busts that a game shows of a hero, once more for each special skin.</summary>
public static class SkinPictures
{
    private static readonly IReadOnlyList<SkinType> Skins = [SkinType.EarlyAccessSpecial, SkinType.Eighties];

    public static void Build(HeroCast hero, ContentOutput output)
    {
        // Zip pairs by position, so the sculptors must come in the order of Skins, the list they
        // are asked for with.
        foreach (var (skin, sculpt) in Skins.Zip(HeroPainter.GetSculptors(hero.Design, Skins)))
        {
            var name = $"{hero.Word}_{(int)skin - 1}";
            var usual = sculpt(pose => pose);
            LivingPortraits.Save(hero, name, usual, sculpt, output);
            HeroPictures.SaveLargeEndings(name, sculpt, output);
            Busts.Save(name, sculpt, output);

            using var avatar = NewPicture(HeroPictures.AvatarSize, HeroPictures.AvatarSize);
            using var canvas = new SKCanvas(avatar);
            HeroPictures.DrawAvatar(canvas, hero, usual);
            output.Save($"Pictures/Portraits/{name}_still.png", PalettePng.Encode(avatar));
        }
    }
}
