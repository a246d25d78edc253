/*
 * Checks that CodeFingerprint.Of gives equal values for delegates with like code and like captured
 * contents, different values when either differs, and a different value for the Make delegate of
 * each entry in AssetTable.
 */
namespace ContentBuilder.Tests;

public sealed class CodeFingerprintTests
{
    [Fact]
    public void Recipes_differ_by_the_code_that_they_reach_and_by_what_they_have_captured()
    {
        Assert.Equal(CodeFingerprint.Of(Five), CodeFingerprint.Of(AlsoFive));
        Assert.NotEqual(CodeFingerprint.Of(Five), CodeFingerprint.Of(Six));
        // The two arrays are separate objects, so equality here needs a fingerprint taken from the
        // captured numbers, not from the reference.
        Assert.Equal(CodeFingerprint.Of(Capture([1, 2])), CodeFingerprint.Of(Capture([1, 2])));
        Assert.NotEqual(CodeFingerprint.Of(Capture([1, 2])), CodeFingerprint.Of(Capture([1, 3])));
    }

    [Fact]
    public void No_two_assets_have_the_same_recipe() =>
        Assert.Distinct(AssetTable.All.Select(asset => CodeFingerprint.Of(asset.Make)));

    private static int Five() => 5;

    private static int AlsoFive() => 5;

    private static int Six() => 6;

    private static Func<int> Capture(int[] numbers) => () => numbers.Sum();
}
