using Assets.data.bridge;

namespace Assets.data.user;

/// <summary>Saves into the cloud as soon as no other cloud query of the data runs.</summary>
public sealed class CloudSaveTask(UserDataRoot root, CloudBridge? bridge) : BridgeTask
{
    protected override bool isTargetBusy => root.hasRunningRequests;

    protected override void issue() => root.saveCloud(bridge, onQueryResult);
}
