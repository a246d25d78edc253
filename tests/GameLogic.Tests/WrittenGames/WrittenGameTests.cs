namespace GameLogic.Tests.WrittenGames;

public sealed class WrittenGameTests
{
    [Fact]
    public void King_Arthur_against_Medusa_goes_as_written()
    {
        var written = WrittenGame.Load("KingArthurAgainstMedusa.txt");
        written.Play();
        Assert.InRange(written.Run.Answers.Count(answer => answer.How == PerformType_Core.Manually), 40, int.MaxValue);
    }
}
