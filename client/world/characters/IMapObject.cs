namespace Quorvane.World;

/// <summary>Anything on the map that can be focused, walked to or hit: characters, monsters and items.</summary>
public interface IMapObject
{
    int getX();
    int getY();
    int getW();
    int getH();
    void stopMoving();
    bool isGone();
}
