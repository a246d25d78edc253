/*
 * Checks that a Singleton is made once, named after its type, and null with a reported fault after
 * its object is destroyed.
 */
namespace Spare.Tests;

public sealed class SingletonTests : CoreTest
{
    [Fact]
    public void It_is_made_once_and_not_again_after_its_end()
    {
        ExpectFault("already destroyed");
        var only = Only.Instance!;
        Assert.Same(only, Only.Instance);
        Assert.Equal("Only (Singleton)", only.Object.Name);

        Objects.Destroy(only.Object);
        EngineHost.Step(1);

        Assert.Null(Only.Instance);
    }

    private sealed class Only : Singleton<Only>;
}
