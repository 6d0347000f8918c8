using Assets.data.bridge;

namespace Assets.data.user;

/// <summary>A job that works with the player's data.</summary>
public abstract class UserDataTask(UserDataRoot r) : BridgeTask
{
    protected UserDataRoot root => r;
}

/// <summary>Waits until no other cloud query of the data runs.</summary>
public abstract class UserDataCloudTask(UserDataRoot r, ICloudBridge? cloud_data_ctrl) : UserDataTask(r)
{
    protected ICloudBridge? cloudBridge => cloud_data_ctrl;

    protected override void tryIssue()
    {
        if (!root.hasRunningRequests)
        {
            base.tryIssue();
            if (!root.hasRunningRequests) return;
        }
        waitForFree = true;
    }
}

public sealed class CloudSaveTask(UserDataRoot r, ICloudBridge? cloud_data_ctrl) : UserDataCloudTask(r, cloud_data_ctrl)
{
    protected override void issue() => root.saveCloud(cloudBridge, onQueryResult);
}
