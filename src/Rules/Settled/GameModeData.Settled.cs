/*
 * Writes the world count and saves it in the same call.
 */
namespace Varrow.Rules;

public abstract partial class GameModeData
{
    public void setWorld(int pWorld)
    {
        WorldCount.setValue(pWorld);
        WorldCount.save();
    }
}
