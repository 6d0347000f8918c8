/*
 * Names a job's states; NONE lets its constructor enter WAIT.
 */
namespace Assets.Lib.jobs;

public enum JobState
{
    NONE = -1,
    WAIT = 0,
    START = 1,
    CANCEL = 2,
    FINISH = 3,
}
