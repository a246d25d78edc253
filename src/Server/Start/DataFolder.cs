using System.Buffers.Text;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Server;

/// <summary>The folder with all that a server keeps. Only its owner can read it, and only one server can hold it.</summary>
internal sealed class DataFolder : IDisposable
{
    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    private readonly string _root;
    private readonly FileStream _lock;
    private readonly List<string> _made = [];
    private readonly bool _isFromBefore;

    public DataFolder(string root)
    {
        _root = Directory.CreateDirectory(root).FullName;
        if (!OperatingSystem.IsWindows()) // there a user's data folder is his own already
            File.SetUnixFileMode(_root, OwnerOnly | UnixFileMode.UserExecute);
        try
        {
            _lock = new FileStream(Path.Combine(_root, "server.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException)
        {
            throw new StartException($"Another server is using {_root}.");
        }

        _isFromBefore = File.Exists(Path.Combine(_root, Store.FileName));
    }

    /// <summary>The folder has players, but what stands in their line was missing and is made anew.</summary>
    public bool HasNewLine => _isFromBefore && _made.Count > 0;

    /// <inheritdoc cref="GetOwnCertificate"/>
    public string GetOwnKey()
    {
        const int KeyBytes = 12;
        var path = Path.Combine(_root, "server.key");
        if (!File.Exists(path))
            Make(path, Encoding.ASCII.GetBytes(Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(KeyBytes))));

        // Half a key is easily guessed, and an empty one lets everybody in.
        var key = File.ReadAllText(path).Trim();
        var isWhole = key.Length == Base64Url.GetEncodedLength(KeyBytes) && Base64Url.IsValid(key, out var size) && size == KeyBytes;
        return isWhole ? key : throw Damaged(path, "A key of your own belongs into the setting ServerKey.");
    }

    /// <summary>Made at the first start and kept: the line that players have pasted holds for this key only.</summary>
    public X509Certificate2 GetOwnCertificate(TimeProvider clock)
    {
        var path = Path.Combine(_root, "certificate.pfx");
        if (!File.Exists(path))
        {
            using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
            var now = clock.GetUtcNow();
            using var made = new CertificateRequest("CN=Skirmora", key, HashAlgorithmName.SHA256)
                .CreateSelfSigned(now.AddDays(-1), now.AddYears(50));
            Make(path, made.Export(X509ContentType.Pkcs12));
        }

        try
        {
            if (X509CertificateLoader.LoadPkcs12FromFile(path, password: null) is { HasPrivateKey: true } certificate)
                return certificate;
        }
        catch (CryptographicException)
        {
            // What is wrong with its bytes helps nobody.
        }

        throw Damaged(path, "A certificate of your own belongs into the setting Kestrel:Certificates:Default:Path.");
    }

    /// <summary>After a start that has failed: nobody has seen the new line, so the next start is to make and tell one.</summary>
    public void TakeBackNewLine()
    {
        if (HasNewLine)
            _made.ForEach(File.Delete);
    }

    public void Dispose() => _lock.Dispose();

    private static StartException Damaged(string path, string hint) => new(
        $"{path} is damaged. Put the one from your last backup in its place. Without a backup, delete it: the server then makes a new one, "
        + $"and every player needs the new line. {hint}");

    private void Make(string path, byte[] bytes)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerOnly;
        using (var file = new FileStream(path + ".new", options))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        File.Move(path + ".new", path);
        _made.Add(path);
    }
}
