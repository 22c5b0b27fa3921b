using System.Numerics;

namespace Varrow.Battle;

/// <summary>Lets the player strike with the king's power. Each king has his own way to do it.</summary>
public sealed class TapController : Component
{
    private TapMechanicController? mTapMechanicController;
    private bool mInit;
    private int mCurrentKingId = -1;

    public TapPanel? tapPanel { get; set; }

    /// <summary>By king id.</summary>
    public Template[] tapMechanics { get; set; } = [];

    public TapMechanicController? getTapMechanicController() => mTapMechanicController;

    /// <summary>The way of the equipped king. It stays, with its energy, until another king leads.</summary>
    public void init(GameManager pGameManager)
    {
        if (!mInit && tapPanel != null) tapPanel.onPointerDown += onPointerDown;
        mInit = true;
        var id = GameData.getInstance().CurrentGameMode().getEquippedKingId();
        if (id >= tapMechanics.Length) id = 0;
        if (id == mCurrentKingId || id < 0) return;
        mCurrentKingId = id;
        foreach (var child in Object.Children) child.Destroy();
        mTapMechanicController = tapMechanics[id].Create(Object).Get<TapMechanicController>()!;
        mTapMechanicController.init(pGameManager, tapPanel);
    }

    public void onPointerDown(PointerEvent pEvent) => mTapMechanicController?.onPointerDown(pEvent);

    /// <summary>One tap at a place of the screen, for a press that something above the field has caught.</summary>
    public void tapAt(Vector2 pScreenPoint)
    {
        if (mTapMechanicController is { } taps && taps.checkRunningCondition()) taps.getTapMechanic()?.tapAt(pScreenPoint);
    }

    /// <summary>The battle begins anew, or is over.</summary>
    public void resetTap() => mTapMechanicController?.resetTap();

    /// <summary>The field is cleared: no strike of the last battle reaches the next.</summary>
    public void freeAllEffects() => mTapMechanicController?.freeAllEffects();
}
