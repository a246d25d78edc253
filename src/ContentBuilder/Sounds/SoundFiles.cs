/*
 * Packs sounds as Ogg bytes with the external program oggenc. ToOgg writes the WAV bytes from
 * ToWav into a temporary folder, runs the packer on them and reads the result back into memory.
 * The path it is given only names the content in errors.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Text;

namespace ContentBuilder;

/// <summary>Sounds as packed files.</summary>
public static class SoundFiles
{
    private static byte[] ToWav(params Sound[] channels)
    {
        var count = channels.Max(channel => channel.Samples.Length);
        // Two bytes a sample: one second in two channels takes 44100 * 2 * 2 = 176400 bytes.
        var size = count * channels.Length * 2;
        using var stream = new MemoryStream(44 + size);
        using var writer = new BinaryWriter(stream, Encoding.ASCII);
        writer.Write("RIFF"u8);
        // RIFF counts what follows this field: the 44 bytes of header less the first 8, and the
        // samples.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels.Length);
        writer.Write(Sound.Rate);
        writer.Write(Sound.Rate * channels.Length * 2);
        writer.Write((short)(channels.Length * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        // Channels alternate sample by sample, and a shorter one is filled up with silence. The
        // clamp keeps a peak above 1 from overflowing the short.
        for (var i = 0; i < count; i++)
            foreach (var channel in channels)
                writer.Write((short)Math.Round(Math.Clamp(i < channel.Samples.Length ? channel.Samples[i] : 0, -1, 1) * short.MaxValue));
        return stream.ToArray();
    }

    /// <param name="path">The file that it is for.</param>
    /// <param name="quality">From -1 to 10. Music bears less than the noise of a card, which must also keep its loudest moment.</param>
    /// <exception cref="ContentException">The packer is not installed, or it failed.</exception>
    public static byte[] ToOgg(string path, int quality, params Sound[] channels)
    {
        var folder = Directory.CreateTempSubdirectory("sound").FullName;
        try
        {
            string wav = Path.Combine(folder, "in.wav"), ogg = Path.Combine(folder, "out.ogg");
            File.WriteAllBytes(wav, ToWav(channels));
            // Without a fixed serial oggenc draws a random one, and the same sound would give
            // other bytes each time.
            string[] words = ["--quiet", "--serial", "1", "--quality", $"{quality}", "--output", ogg, wav];
            using var packer = Process.Start(new ProcessStartInfo("oggenc", words) { RedirectStandardError = true })!;
            // Read before waiting: a packer blocked on a full pipe would never exit.
            var faults = packer.StandardError.ReadToEnd();
            packer.WaitForExit();
            return packer.ExitCode == 0
                ? File.ReadAllBytes(ogg)
                : throw new ContentException(path, "", $"oggenc could not pack it: {faults.Trim()}");
        }
        catch (Win32Exception)
        {
            throw new ContentException(
                path, "", "sounds are packed by the program oggenc, which is not installed here (Debian: apt-get install vorbis-tools)");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
