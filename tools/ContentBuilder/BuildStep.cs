using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder;

/// <summary>Builds one kind of content, but only when the hash of its inputs has changed.</summary>
/// <param name="Name">The output folder. What lies under <c>parts/</c> is shipped only inside bundles.</param>
/// <param name="Inputs">Files and folders, relative to the root: the authored ones, then the step's code.</param>
/// <param name="Build">Gets the first of the inputs and the emptied output folder.</param>
public sealed record BuildStep(string Name, string[] Inputs, Action<string, string> Build)
{
    public string StampPath(string output) => Path.Combine(output, Name.Replace('/', '.') + ".stamp");

    public void RunIfChanged(string root, string output)
    {
        var folder = Path.Combine(output, Name);
        var stamp = StampPath(output);
        var hash = HashInputs(root);
        if (File.Exists(stamp) && File.ReadAllText(stamp) == hash)
            return;
        File.Delete(stamp);
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        Build(Path.Combine(root, Inputs[0]), folder);
        File.WriteAllText(stamp, hash);
    }

    string HashInputs(string root)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var file in Inputs.SelectMany(input => FilesOf(Path.Combine(root, input))))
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
