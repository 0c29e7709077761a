namespace Quorvane.Automation;

/// <summary>
/// A row of the hub's table: something the client does for the player by itself. Its step runs in every step of the
/// game and decides itself whether there is anything to do; the switches are those that make it work.
/// </summary>
public sealed class Feature(string name, Action step, params Switch[] switches)
{
    const int PatienceWithErrors = 10;

    public readonly string name = name;
    /// <summary>What was begun for a hero who leaves the game isn't finished by the next; switches and settings stay.</summary>
    public Action? endJob { get; init; }
    /// <summary>Another hero than the last one has come; the same one, back after a lost line, goes on.</summary>
    public Action? forgetHero { get; init; }

    int errorsInARow;
    bool isStopped;

    /// <summary>An error costs this step; ten in a row switch the feature off until the player switches it on again.</summary>
    public void update()
    {
        if (isStopped && !isSwitchedOn())
            return;
        isStopped = false;
        try
        {
            step();
            errorsInARow = 0;
        }
        catch (Exception e)
        {
            ErrorLog.once(name, e);
            if (++errorsInARow >= PatienceWithErrors)
                stop();
        }
    }

    bool isSwitchedOn()
    {
        foreach (var it in switches)
            if (it)
                return true;
        return false;
    }

    void stop()
    {
        errorsInARow = 0;
        isStopped = true;
        foreach (var it in switches)
            it.isOn = false;
        ModHub.report($"{name}: đã tắt vì lỗi");
    }

    public void reset()
    {
        errorsInARow = 0;
        isStopped = false;
        foreach (var it in switches)
            it.reset();
    }
}
