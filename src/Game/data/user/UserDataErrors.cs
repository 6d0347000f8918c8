using Assets.Lib.treedata;

namespace Assets.data.user;

/// <summary>A child that isn't a section.</summary>
public sealed class UnknownChildException : KeyException
{
    public UnknownChildException() : base("") { }
    public UnknownChildException(string message) : base(message) { }
    public UnknownChildException(int key) : base("unknown child: ", key) { }
}

/// <summary>Sections never leave their parent; the whole tree ends together.</summary>
public sealed class RemoveChildException : KeyException
{
    public RemoveChildException() : base("") { }
    public RemoveChildException(string message) : base(message) { }
    public RemoveChildException(int key) : base("remove child: ", key) { }
}

/// <summary>A key can't be a living child's and a removed one's.</summary>
public sealed class DuplicatedLegacyKeyException : KeyException
{
    public DuplicatedLegacyKeyException(string message) : base(message) { }
    public DuplicatedLegacyKeyException(int key) : base("duplicated legacy key: ", key) { }
}

/// <summary>The file is whole, but a later version of the game wrote it. Whoever reads it with this one loses what is new in it.</summary>
public sealed class NewerSaveException(uint version) : Exception($"Version {version} of saved games isn't known yet.");

/// <summary>New user data doesn't hold its default values: somebody changed the program.</summary>
public sealed class CheckFailedException : Exception;
