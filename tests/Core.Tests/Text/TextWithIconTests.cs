/*
 * Clones a text with an inline icon and checks that text, icon position and later changes belong
 * to the copy alone. The engine is stepped after creating each object, before its icons are looked
 * up.
 */
namespace Core.Tests;

public sealed class TextWithIconTests : CoreTest
{
    [Fact]
    public void A_copy_shows_the_same_text_with_pictures_of_its_own()
    {
        var canvas = SceneObject.New("Canvas", null, o => o.Add<Canvas>());
        var source = SceneObject.New<TextWithIcon_Core>("Text", canvas, t =>
        {
            t.Rect!.SizeDelta = new Vector2(300, 60);
            t.Size = 20;
            t.SetText("Attack <icon=ic_melee> a neighbour");
        });
        EngineHost.Step();
        var copy = Objects.Clone(source.Object, canvas, o => o.Rect!.AnchoredPosition = new Vector2(0, 200)).Get<TextWithIcon_Core>()!;
        EngineHost.Step();

        Assert.Equal(source.Text, copy.Text);
        var (mine, other) = (Assert.Single(copy.GetIconTransforms()), Assert.Single(source.GetIconTransforms()));
        // Both icons sit at the same place within their texts, so they differ by just the 200 the
        // copy was moved up.
        Assert.Equal(other.Position + new Vector3(0, 200, 0), mine.Position);
        copy.SetText("Nothing to see");
        Assert.DoesNotContain("ic_melee", SceneQuery.Tree(copy.Object));
        Assert.Single(source.GetIconTransforms());
    }
}
