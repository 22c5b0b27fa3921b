/*
 * Hands the effect to free and passes the delay on unchanged.
 */
namespace Varrow.Battle;

public partial class InGameFx
{
    public void deactivate(float pDelay) => free(pDelay);
}
