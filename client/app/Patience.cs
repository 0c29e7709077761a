namespace Quorvane.App;

/// <summary>How long something may go on, in milliseconds.</summary>
sealed class Patience(int limit)
{
    long since = SystemUtil.currentTimeMillis();

    /// <summary>It counts from now on.</summary>
    public void renew() => since = SystemUtil.currentTimeMillis();

    /// <summary>Asked on every step; true once when it has gone on for too long, and then counts anew.</summary>
    public bool isOver(bool goesOn)
    {
        bool isOver = goesOn && SystemUtil.currentTimeMillis() - since > limit;
        if (isOver || !goesOn)
            renew();
        return isOver;
    }
}
