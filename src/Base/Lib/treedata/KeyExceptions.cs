namespace Assets.Lib.treedata;

/// <summary>A key that is used wrongly in saved data.</summary>
public abstract class KeyException : Exception
{
    protected KeyException(string message) : base(message) { }

    protected KeyException(string prefix, int key) : base(prefix + key) => this.key = key;

    /// <summary>−1 when the error was made from a message.</summary>
    public int key { get; } = -1;
}

/// <summary>A key was declared twice, in the same or in another kind.</summary>
public sealed class DuplicatedKeyException : KeyException
{
    public DuplicatedKeyException(string message) : base(message) { }
    public DuplicatedKeyException(int key) : base("duplicated key: ", key) { }
}

/// <summary>A key that only old files hold can't be used again.</summary>
public sealed class LegacyKeyException : KeyException
{
    public LegacyKeyException(string message) : base(message) { }
    public LegacyKeyException(int key) : base("legacy key: ", key) { }
}

/// <summary>A file holds a key that the game no longer has.</summary>
public sealed class RemovedKeyException : KeyException
{
    public RemovedKeyException(string message) : base(message) { }
    public RemovedKeyException(int key) : base("removed key: ", key) { }
}

/// <summary>A file holds values for a node that has none.</summary>
public sealed class DeletedDataException : KeyException
{
    public DeletedDataException() : base("") { }
    public DeletedDataException(string message) : base(message) { }
    public DeletedDataException(int key) : base("deleted data: ", key) { }
}

/// <summary>A child without a valid key.</summary>
public sealed class InvalidChildException : KeyException
{
    public InvalidChildException() : base("") { }
    public InvalidChildException(string message) : base(message) { }
    public InvalidChildException(int key) : base("invalid child: ", key) { }
}
