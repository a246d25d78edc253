using System.Security.Cryptography;
using System.Text;

namespace Core;

/// <summary>
/// The pass phrase of everything that is stored encrypted: random, made when it is first needed, and kept in a file that only its
/// owner can read. Without it what was stored can't be read any more.
/// </summary>
internal static class InstallationSecret
{
    private const string FileName = "installation.key";
    private const int Bytes = 32;

    private static string _folder = "";
    private static string _secret = "";

    public static string PassPhrase
    {
        get
        {
            if (_folder != App.DataFolder)
            {
                _folder = App.DataFolder;
                _secret = Read(out var finding) ?? Make(isKept: finding != FileFinding.Locked);
            }

            return _secret;
        }
    }

    private static string? Read(out FileFinding finding)
    {
        var secret = SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile(FileName), out finding);
        return secret.Length >= Bytes ? secret : null;
    }

    /// <param name="isKept">False while another program holds the file: what was stored can be read again at the next start.</param>
    private static string Make(bool isKept)
    {
        var secret = Convert.ToBase64String(RandomNumberGenerator.GetBytes(Bytes));
        if (!isKept)
            return secret;
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) // there the whole folder is the owner's
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            var path = SaveDataHandler_core.GetPathForFile(FileName);
            File.Delete(path); // a file that is there would keep its rights
            using var file = new FileStream(path, options);
            file.Write(Encoding.UTF8.GetBytes(secret));
            file.Flush(true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Error, $"What is encrypted now can't be read after the next start: {e.Message}");
        }

        return secret;
    }
}
