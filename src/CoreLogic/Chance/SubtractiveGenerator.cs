using System.Runtime.CompilerServices;

namespace Orvane.Logic.ObjectCore;

/// <summary>
/// Knuth's subtractive generator. Our own, so that saved games and other devices draw the same numbers for ever, whatever the
/// runtime does.
/// </summary>
public struct SubtractiveGenerator
{
    private const int Big = int.MaxValue;
    private const int Seed = 161803398;

    private State _state;
    private int _next;
    private int _nextBehind;

    public SubtractiveGenerator(int seed)
    {
        var last = Seed - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        _state[55] = last;
        var value = 1;
        for (var i = 1; i < 55; i++)
        {
            var place = 21 * i % 55;
            _state[place] = value;
            value = last - value;
            if (value < 0)
                value += Big;
            last = _state[place];
        }

        for (var round = 0; round < 4; round++)
        {
            for (var i = 1; i < 56; i++)
            {
                var mixed = _state[i] - _state[1 + ((i + 30) % 55)];
                _state[i] = mixed < 0 ? mixed + Big : mixed;
            }
        }

        _next = 0;
        _nextBehind = 21;
    }

    /// <summary>A number from 0 up to but without the largest one.</summary>
    public int Next()
    {
        _next = _next == 55 ? 1 : _next + 1;
        _nextBehind = _nextBehind == 55 ? 1 : _nextBehind + 1;
        var value = _state[_next] - _state[_nextBehind];
        if (value == Big)
            value--;
        if (value < 0)
            value += Big;
        _state[_next] = value;
        return value;
    }

    public int Next(int minValue, int maxValue) => minValue + (int)(Next() * (1.0 / Big) * ((long)maxValue - minValue));

    [InlineArray(56)]
    private struct State
    {
        private int _first;
    }
}
