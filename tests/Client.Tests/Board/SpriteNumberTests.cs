/*
 * Checks that a number built from digit sprites shows what it is given and ignores input it has no
 * places for, and that a vector survives the way to spherical angles and back.
 */
namespace Client.Tests.Board;

public sealed class SpriteNumberTests : ClientFixture
{
    [Fact]
    public void Digits_stand_in_their_places_and_numbers_that_are_too_long_change_nothing()
    {
        var number = SceneObject.New("Number").Add<SpriteNumber>();
        number.AddPlaces(3, 0);
        number.SetNumber(47);
        Assert.Equal("47", Read());
        number.SetNumber(1234);
        Assert.Equal("47", Read());
        number.SetNumber(SpriteNumber.None);
        Assert.Equal("47", Read());
        number.SetText("7");
        Assert.Equal("7", Read());
        number.Clear();
        Assert.Equal("", Read());

        // Joins the last character of each active digit's sprite name in child order, so hidden
        // places add nothing.
        string Read() =>
            string.Concat(number.Object.Children.Where(digit => digit.ActiveSelf)
                .Select(digit => digit.Get<SpriteView>()!.Sprite!.Name[^1]));
    }

    /// <summary>
    /// The second row lies straight on the Y axis and the third has no length, where angles are
    /// hardest to derive.
    /// </summary>
    [Theory]
    [InlineData(3, -4, 12)]
    [InlineData(0, -2, 0)]
    [InlineData(0, 0, 0)]
    public void Angles_lead_back_to_the_vector(float x, float y, float z) =>
        Assert.True(Vector3.Distance(new Vector3(x, y, z), new Spherical(new Vector3(x, y, z)).ToCartesian()) < 1e-4f);
}
