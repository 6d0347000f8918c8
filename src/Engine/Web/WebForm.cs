namespace Engine;

/// <summary>Fields and files to post.</summary>
public sealed class WebForm
{
    readonly List<KeyValuePair<string, string>> fields = [];
    readonly List<WebFile> files = [];

    public IReadOnlyList<KeyValuePair<string, string>> Fields => fields;

    public IReadOnlyList<WebFile> Files => files;

    public void addField(string name, string value) => fields.Add(new(name, value));

    public void addFile(string name, byte[] bytes, string fileName) => files.Add(new(name, bytes, fileName));
}

public readonly record struct WebFile(string Name, byte[] Bytes, string FileName);
