namespace Tools;

/// <summary>
/// What the games of one kind of player tell about the heroes: how strong each is, and what a point on each of his cards is worth.
/// A logistic regression. Where the games tell little, a point counts as much as the average one on so many copies.
/// </summary>
public sealed class StrengthModel
{
    private const int Steps = 12;

    /// <summary>How sure the model is beforehand that a point on a card is worth the average.</summary>
    private const double ValuePrior = 250, BoostPrior = 1000, HeroPrior = 0.5;
    private const int FirstTurn = 0, ValuePoint = 1, BoostPoint = 2, FirstHero = 3;

    private readonly TrialDecks _decks;
    private readonly List<PlayerCharacterType> _heroes = EnumsLogic.GetAllPlayerCharacterTypes();
    private readonly Dictionary<DeckNumber, int> _terms = [];
    private readonly double[] _weights;
    private readonly double[] _priors;

    /// <param name="decks">The decks as they are. The strengths are theirs.</param>
    public StrengthModel(TrialDecks decks, IReadOnlyList<DeckSample> samples)
    {
        _decks = decks;
        foreach (var number in _heroes.SelectMany(decks.NumbersOf))
            _terms[number] = FirstHero + _heroes.Count + _terms.Count;
        _weights = new double[FirstHero + _heroes.Count + _terms.Count];
        _priors = new double[_weights.Length];
        Array.Fill(_priors, HeroPrior, FirstHero, _heroes.Count);
        foreach (var (number, term) in _terms)
            _priors[term] = number.IsBoost ? BoostPrior : ValuePrior;
        List<(List<(int Term, double Factor)> Terms, bool Won)> rows = [.. samples.Select(sample => (TermsOf(sample), sample.FirstWon))];
        for (var step = 0; step < Steps; step++)
            Improve(rows);
    }

    /// <summary>The share of his games against all others that a hero wins with these decks.</summary>
    public double ShareOf(PlayerCharacterType hero, TrialDecks decks)
    {
        var own = StrengthOf(hero, decks);
        return _heroes.Where(other => other != hero).Average(other => Chance(own - StrengthOf(other, decks)));
    }

    public double FirstPlayersShare => Chance(_weights[FirstTurn]);

    /// <summary>How much a point on all copies of a card adds to the share of an average hero.</summary>
    public double WorthOf(DeckNumber number) => Worth(number) / 4;

    private static double Chance(double lead) => 1 / (1 + Math.Exp(-lead));

    private double Worth(DeckNumber number) =>
        _decks.CardOf(number).NumberOfCopies * (_weights[_terms[number]] + _weights[number.IsBoost ? BoostPoint : ValuePoint]);

    private double StrengthOf(PlayerCharacterType hero, TrialDecks decks) => _weights[FirstHero + hero.ToIndex()]
        + decks.NumbersOf(hero).Sum(number => (decks[number] - _decks[number]) * Worth(number));

    private List<(int Term, double Factor)> TermsOf(DeckSample sample)
    {
        var terms = new List<(int, double)> { (FirstTurn, 1) };
        var (value, boost) = (0.0, 0.0);
        Add(sample.First, 1);
        Add(sample.Second, -1);
        terms.Add((ValuePoint, value));
        terms.Add((BoostPoint, boost));
        return terms;

        void Add(HeroNumbers side, int sign)
        {
            terms.Add((FirstHero + side.Hero.ToIndex(), sign));
            foreach (var (index, number) in _decks.NumbersOf(side.Hero).Index())
            {
                var points = sign * _decks.CardOf(number).NumberOfCopies * (side.Digits[index] - '0' - _decks[number]);
                if (points == 0)
                    continue;
                terms.Add((_terms[number], points));
                if (number.IsBoost)
                    boost += points;
                else
                    value += points;
            }
        }
    }

    /// <summary>One step of Newton's method.</summary>
    private void Improve(List<(List<(int Term, double Factor)> Terms, bool Won)> rows)
    {
        var size = _weights.Length;
        var (curvature, slope) = (new double[size, size], new double[size]);
        for (var i = 0; i < size; i++)
        {
            curvature[i, i] = _priors[i] + 1e-6;
            slope[i] = -_priors[i] * _weights[i];
        }

        foreach (var (terms, won) in rows)
        {
            var chance = Chance(terms.Sum(term => term.Factor * _weights[term.Term]));
            var doubt = chance * (1 - chance);
            foreach (var (i, factor) in terms)
            {
                slope[i] += ((won ? 1 : 0) - chance) * factor;
                foreach (var (j, other) in terms)
                    curvature[i, j] += doubt * factor * other;
            }
        }

        Solve(curvature, slope);
        for (var i = 0; i < size; i++)
            _weights[i] += slope[i];
    }

    /// <summary>Gauss's elimination; the matrix is symmetric and positive, so no row needs to change its place.</summary>
    private static void Solve(double[,] matrix, double[] right)
    {
        var size = right.Length;
        for (var pivot = 0; pivot < size; pivot++)
        {
            for (var row = pivot + 1; row < size; row++)
            {
                var factor = matrix[row, pivot] / matrix[pivot, pivot];
                if (factor == 0)
                    continue;
                for (var column = pivot; column < size; column++)
                    matrix[row, column] -= factor * matrix[pivot, column];
                right[row] -= factor * right[pivot];
            }
        }

        for (var row = size - 1; row >= 0; row--)
        {
            for (var column = row + 1; column < size; column++)
                right[row] -= matrix[row, column] * right[column];
            right[row] /= matrix[row, row];
        }
    }
}
