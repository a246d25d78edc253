/*
 * Reads a script line by line and turns each command into scripted input, engine steps, printed
 * text or saved pictures. The public Run splits a line into words and passes them to the private
 * Run, whose switch picks the action; faults it recognises come back as a ScriptException with the
 * line number. Commands run in order on the calling thread, and those that wait step the engine
 * themselves. The film begun by one command is held in a static field until a later command saves
 * it, so a strip needs a film before it. Scenes add commands of their own through Offer.
 */
using System.Globalization;

namespace Workbench;

/// <summary>Plays a text file with one command a line: what a player does, and what is to be printed or photographed.</summary>
/// <remarks><code>
/// wait SECONDS              key NAME [FRAMES]      type TEXT
/// move X Y | PATH           click PATH [BUTTON]    drag X Y X Y | PATH RIGHT UP
/// wheel NOTCHES             pad BUTTON             print PATH | tree | texts
/// call NAME [ARGUMENTS]     shot FILE.png [TIMES]  film FRAMES
/// strip FILE.png [EVERY]    # a comment
/// </code></remarks>
public static class InputScript
{
    /// <summary>
    /// Null until a film command and again after a strip.
    /// </summary>
    private static Film? _film;

    /// <summary>A command that a scene offers to scripts, for what no hand can do quickly.</summary>
    public static void Offer(string name, Action<string> run) =>
        (Objects.First<SceneCommands>() ?? SceneObject.New<SceneCommands>("Script Commands", null, _ => { })).Offered[name] = run;

    /// <summary>False when the scene offers no such command.</summary>
    public static bool TryCall(string name, string arguments = "")
    {
        // A scene without the component and a component without the name give the same answer.
        if (Objects.First<SceneCommands>()?.Offered.GetValueOrDefault(name) is not { } run)
            return false;
        run(arguments);
        return true;
    }

    /// <summary>Runs all lines; a fault names its line and ends the script.</summary>
    public static void Run(IEnumerable<string> lines, TextWriter output)
    {
        // A strip can't use a film begun by an earlier script.
        _film = null;
        var number = 0;
        foreach (var line in lines)
        {
            // Counted before blank lines and comments are skipped, so the number agrees with the
            // line in the text.
            number++;
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            try
            {
                // The words have lost their spacing, so the text behind the command is also cut
                // from the line itself; "type a  b" keeps both inner spaces.
                Run(words[0], words[1..], line.Trim()[words[0].Length..].Trim(), output);
            }
            catch (Exception e) when (e is InvalidOperationException or FormatException or IndexOutOfRangeException)
            {
                // The commands read words by index without checking how many there are, so an
                // index out of range means that an argument was left out.
                throw new ScriptException(e is IndexOutOfRangeException
                    ? $"line {number}: something is missing behind \"{words[0]}\"."
                    : $"line {number}: {e.Message}");
            }
        }
    }

    private static void Run(string command, string[] words, string rest, TextWriter output)
    {
        switch (command)
        {
            case "wait":
                // The condition never holds, so the seconds alone end the wait.
                EngineHost.StepUntil(() => false, Number(words[0]));
                break;
            case "move":
                // Only two words of which the first is a number count as a point; all else is
                // taken as a path, which may hold spaces.
                if (words.Length == 2 && float.TryParse(words[0], CultureInfo.InvariantCulture, out _))
                    ScriptedInput.MoveTo(Point(words, 0));
                else
                    ScriptedInput.MoveTo(Named(rest));
                EngineHost.Step();
                break;
            case "click":
                // A number at the end may belong to the path. "click Menu/Slot 2" clicks the
                // object "Menu/Slot 2" if there is one, and otherwise "Menu/Slot" with button 2.
                // The -1 means that no button was named, and becomes button 0.
                var button = words.Length > 1 && int.TryParse(words[^1], out var b) && SceneQuery.Find(rest) is null ? b : -1;
                ScriptedInput.Click(Named(button < 0 ? rest : rest[..rest.LastIndexOf(' ')]), Math.Max(0, button));
                break;
            case "drag":
                if (words.Length == 4 && float.TryParse(words[0], CultureInfo.InvariantCulture, out _))
                    ScriptedInput.Drag(Point(words, 0), Point(words, 2));
                else
                {
                    // The last two words are an offset from the object, not a place: "drag
                    // Menu/Volume 50 0" ends 50 to the right of where it began. The words before
                    // them are joined again as the path.
                    var from = SceneQuery.PointOf(Named(string.Join(' ', words[..^2])));
                    ScriptedInput.Drag(from, from + Point(words, words.Length - 2));
                }
                break;
            case "wheel":
                ScriptedInput.Wheel(Number(words[0]));
                break;
            case "key":
                // Letter case in the name doesn't matter. The key is held for one frame if no
                // count is given, and a fraction is cut off.
                ScriptedInput.Key(Enum.Parse<Key>(words[0], true), words.Length > 1 ? (int)Number(words[1]) : 1);
                break;
            case "type":
                ScriptedInput.Type(rest);
                break;
            case "pad":
                ScriptedInput.Pad(Enum.Parse<PadButton>(words[0], true));
                break;
            case "call":
                // Arguments are joined with single spaces, whatever the spacing in the script.
                if (!TryCall(words[0], string.Join(' ', words[1..])))
                    throw new InvalidOperationException($"the scene offers no \"{words[0]}\".");
                break;
            case "print":
                output.WriteLine(rest switch
                {
                    "tree" => SceneQuery.Tree(),
                    "texts" => SceneQuery.TextsOnScreen(),
                    _ => Describe(Named(rest)),
                });
                break;
            case "shot":
                Take(words[0], words.Length > 1 ? (int)Number(words[1]) : 1);
                break;
            case "film":
                // Each square of two by two pixels becomes one, so a window of 1280 by 720 is kept
                // as 640 by 360.
                _film = new Film((int)Number(words[0]), shrink: 2);
                break;
            case "strip":
                SaveStrip(words[0], words.Length > 1 ? (int)Number(words[1]) : 1);
                break;
            default:
                throw new InvalidOperationException($"there is no command \"{command}\".");
        }
    }

    /// <summary>Saves what the window shows now, and waits for the file.</summary>
    public static void Take(string file, int times = 1)
    {
        // One engine step follows the request; after that the calling thread sleeps in short
        // spells until the capture reports that it is done, and the engine isn't stepped
        // meanwhile.
        var picture = Screen.Capture(file, times);
        EngineHost.Step();
        while (!picture.IsDone)
            Thread.Sleep(1);
        // Thrown as the kind that Run catches, so a failed picture in a script is reported with
        // its line.
        if (picture.Error is { } error)
            throw new InvalidOperationException(error);
    }

    /// <summary>Ends the film and saves what it has kept.</summary>
    private static void SaveStrip(string file, int every)
    {
        // A film that has not yet taken a frame is refused too, as it has no picture size.
        if (_film is not { Frames: > 0 } film)
            throw new InvalidOperationException("no film was begun.");
        // Counts back from the newest frame: with ten frames kept and every = 3, those 0, 3, 6 and
        // 9 frames old are saved.
        film.Save(file, every);
        (_film, Screen.EachPicture) = (null, null);
    }

    private static string Describe(SceneObject o)
    {
        // Builds one line from left to right: path, visibility, state of the control, its value,
        // scroll position, text. Parts that the object lacks are left out. An inactive object is
        // called so without asking whether it is visible.
        var state = new List<string>
        {
            SceneQuery.PathOf(o), !o.ActiveInHierarchy ? "inactive" : SceneQuery.IsVisible(o) ? "visible" : "hidden",
        };
        if (o.Get<Control>() is { } control)
            state.Add($"{control.State}");
        switch (o.Get<Control>())
        {
            case Toggle toggle:
                state.Add(toggle.IsOn ? "on" : "off");
                break;
            case Slider slider:
                state.Add(string.Create(CultureInfo.InvariantCulture, $"{slider.Value:0.###}"));
                break;
            case Dropdown dropdown:
                state.Add($"option {dropdown.Value}");
                break;
            case InputField field:
                state.Add($"\"{field.Text}\"");
                break;
        }

        if (o.Get<ScrollView>() is { } view)
            state.Add(string.Create(CultureInfo.InvariantCulture, $"scrolled {view.Normalized.X:0.##} {view.Normalized.Y:0.##}"));
        if (o.GetInChildren<Label>() is { } label)
            state.Add($"says \"{label.Text}\"");
        return string.Join(", ", state);
    }

    private static SceneObject Named(string path) =>
        SceneQuery.Find(path) ?? throw new InvalidOperationException($"there is no \"{path}\".");

    /// <summary>
    /// The invariant culture makes "0.5" mean the same on every machine.
    /// </summary>
    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private static Vector2 Point(string[] words, int from) => new(Number(words[from]), Number(words[from + 1]));
}

/// <summary>A script can't go on; the message names the line.</summary>
public sealed class ScriptException(string message) : Exception(message);
