namespace ContentBuilder;

/// <summary>What a room with wooden walls gives back: eight ways of different length between its walls, mixed at every turn.</summary>
public sealed class Room(double size, double seconds, double brightness)
{
    private static readonly int[] Ways = [1031, 1327, 1523, 1789, 2053, 2311, 2647, 2909];
    private static readonly int[] Walls = [142, 379, 547];

    /// <summary>Around the table, for single sounds.</summary>
    public static Room Parlour => new(0.42, 0.42, 0.55);

    /// <summary>For music and for great moments.</summary>
    public static Room Hall => new(1, 1.7, 0.62);

    public (Sound Left, Sound Right) Answer(Sound sound)
    {
        var length = sound.Samples.Length + Sound.Count(seconds * 0.8);
        var (left, right) = (new float[length], new float[length]);
        var lines = Ways.Select(way => new double[(int)(way * size)]).ToArray();
        var keep = lines.Select(line => Math.Pow(10, -3 * line.Length / (seconds * Sound.Rate))).ToArray();
        var places = new int[lines.Length];
        var dull = new double[lines.Length];
        var walls = Walls.Select(wall => new double[(int)(wall * size)]).ToArray();
        var wallPlaces = new int[walls.Length];
        var warm = Filter.HighPass(160);
        for (var i = 0; i < length; i++)
        {
            var x = i < sound.Samples.Length ? warm.Next(sound.Samples[i]) : warm.Next(0);
            for (var w = 0; w < walls.Length; w++) // blurs each stroke before it goes round
            {
                var (wall, place) = (walls[w], wallPlaces[w]);
                var back = wall[place];
                wall[place] = x + 0.6 * back;
                x = back - 0.6 * wall[place];
                wallPlaces[w] = place + 1 == wall.Length ? 0 : place + 1;
            }

            double sum = 0;
            for (var n = 0; n < lines.Length; n++)
            {
                dull[n] += (lines[n][places[n]] * keep[n] - dull[n]) * brightness;
                sum += dull[n];
            }

            for (var n = 0; n < lines.Length; n++)
            {
                lines[n][places[n]] = x + dull[n] - sum / 4;
                places[n] = places[n] + 1 == lines[n].Length ? 0 : places[n] + 1;
            }

            left[i] = (float)(dull[0] - dull[2] + dull[4] - dull[6]) * 0.35f;
            right[i] = (float)(dull[1] - dull[3] + dull[5] - dull[7]) * 0.35f;
        }

        return (new Sound(left), new Sound(right));
    }

    /// <summary>Puts a sound into the room, heard in one channel.</summary>
    public Sound Hold(Sound sound, double amount = 0.25) => sound.Add(Answer(sound).Left, 0, amount);
}
