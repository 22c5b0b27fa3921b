using System.Numerics;

namespace Varrow.Ui;

/// <summary>A switch with a picture, a word and a place for its knob in each state.</summary>
public partial class CustomToggle : Component
{
    public event Action<bool>? onValueChanged;

    /// <summary>The knob.</summary>
    public Button? mButton;
    public Image[] mImgObjects = [];
    public Sprite?[] mSpritesEnable = [], mSpritesDisable = [];
    public Label[] mTxtObjects = [];
    public string[] mStringsEnable = [], mStringsDisable = [];
    public SceneObject? mOnBtnPosition, mOffBtnPosition;

    /// <summary>How long the knob takes to the other side; the first time it is there at once.</summary>
    public float mSlideSeconds;

    private bool mValue;

    /// <param name="pFirstChange">Draws and reports the value also when it is the old one.</param>
    public void SetValue(bool pValue, bool pFirstChange)
    {
        if (pValue == mValue && !pFirstChange) return;
        mValue = pValue;
        onValueChanged?.Invoke(mValue);
        for (var i = 0; i < mImgObjects.Length; i++) mImgObjects[i].Sprite = (mValue ? mSpritesEnable : mSpritesDisable)[i];
        for (var i = 0; i < mTxtObjects.Length; i++) mTxtObjects[i].Text = (mValue ? mStringsEnable : mStringsDisable)[i];
        MoveKnob(pFirstChange ? 0 : mSlideSeconds);
    }

    protected override void OnStart()
    {
        if (mButton != null) mButton.Clicked += () => SetValue(!mValue, false);
    }

    private void MoveKnob(float seconds)
    {
        if (mButton?.Object is not { } knob || (mValue ? mOnBtnPosition : mOffBtnPosition) is not { } target) return;
        World.Tweens.CancelAll(knob);
        if (seconds == 0)
        {
            knob.Position = target.Position;
            return;
        }
        var from = knob.Position;
        World.Tweens.Value(0, 1, seconds, t => knob.Position = Vector3.Lerp(from, target.Position, t), knob).Unscaled();
    }
}
