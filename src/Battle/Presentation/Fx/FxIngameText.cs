using System.Numerics;

namespace Varrow.Battle;

/// <summary>A number or a word that flies up where something happened.</summary>
public abstract class FxIngameText : InGameFx
{
    public const string FlyingUp = "TextFxFlyingUp";

    /// <summary>Scaled seconds until it is gone.</summary>
    public const float Seconds = 0.35f;

    public Label textView { get; set; } = null!;
    public Animator textAnimator { get; set; } = null!;

    /// <summary>The area of the letters on the canvas.</summary>
    public Bounds Letters => Bounds.Around((Object.LocalPosition + textView.Object.LocalPosition).AsVector2(), textView.TextSize);

    public void showMessage(string pText)
    {
        textView.Text = pText;
        textAnimator.Play(FlyingUp);
    }
}

public sealed class FxTextNormalDamage : FxIngameText;
public sealed class FxTextCritDamage : FxIngameText;
public sealed class FxTextGold : FxIngameText;
public sealed class FxTextHp : FxIngameText;
