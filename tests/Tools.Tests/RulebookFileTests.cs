/*
 * Holds the stored Rulebook.json against what RulebookCreator makes, so a change to the creator
 * needs the file written anew.
 */
using Tools;

namespace Tools.Tests;

public sealed class RulebookFileTests
{
    [Fact]
    public void The_content_holds_what_the_creator_writes() =>
        Assert.Equal(RulebookCreator.CreateJson(), ContentFolder.Find().ReadText("Rulebook.json"));
}
