using System.Security.Cryptography;
using System.Text;

namespace Content;

/// <summary>
/// One kind of content. It is made again when anything it is made from has changed: folders and files, seen from the project's root,
/// the authored ones first and then its own code.
/// </summary>
/// <param name="Name">The folder that it is written to. What lies under <c>parts/</c> is not shipped by itself but in the bundle of that name.</param>
/// <param name="Make">Reads the first of <paramref name="From"/> and writes into a new folder.</param>
public sealed record BuildStep(string Name, string[] From, Action<string, string> Make)
{
    public string StampPath(string output) => Path.Combine(output, Name.Replace('/', '.') + ".stamp");

    public void RunIfChanged(string root, string output)
    {
        var folder = Path.Combine(output, Name);
        var stamp = StampPath(output);
        var now = HashInputs(root);
        if (File.Exists(stamp) && File.ReadAllText(stamp) == now)
            return;
        File.Delete(stamp);
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        Make(Path.Combine(root, From[0]), folder);
        File.WriteAllText(stamp, now);
    }

    string HashInputs(string root)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in From.SelectMany(from => FilesOf(Path.Combine(root, from))))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(root, file)));
            hash.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    static IEnumerable<string> FilesOf(string path) =>
        File.Exists(path)
            ? [path]
            : Directory.GetFiles(path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
}
