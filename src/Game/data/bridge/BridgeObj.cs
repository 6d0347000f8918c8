namespace Assets.data.bridge;

/// <summary>The connection to the game platform.</summary>
public abstract class BridgeObj
{
    public bool isInitialized { get; private set; }

    /// <summary>Starts the platform up; succeeds once at most.</summary>
    public bool init() => !isInitialized && (isInitialized = onInit());

    protected abstract bool onInit();
}
