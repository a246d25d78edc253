using System.Runtime.InteropServices;

namespace OnlineProtocol;

/// <summary>The library behind all cryptography on Linux. Where it is missing, the runtime would end the program without a word.</summary>
public static class OpenSsl
{
    public const string Advice = "OpenSSL is missing. On Debian and Ubuntu, install the package libssl3.";

    public static bool IsThere => !OperatingSystem.IsLinux()
        || Array.Exists(["libssl.so.3", "libssl.so.1.1", "libssl.so"], name => NativeLibrary.TryLoad(name, out _));
}
