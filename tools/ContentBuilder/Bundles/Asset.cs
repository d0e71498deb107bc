namespace ContentBuilder.Bundles;

/// <summary>One file of a bundle, with the pictures that it uses from other bundles.</summary>
sealed record Asset(string File, string Name, byte[] Bytes, params string[] Pictures);
