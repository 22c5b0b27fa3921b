/*
 * Builds the parts of the dialog and fits them to each message. Build runs once, from the panel's
 * template, and fills the fields that the rest of the class uses. Arrange runs at the end of each
 * InitMessage, because it measures the texts, buttons and frame size set there.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

public sealed partial class MessagesPopup
{
    /// <summary>Three buttons are narrower, and closer to each other.</summary>
    private const float ButtonWidth = 330, ButtonGap = 44, NarrowButton = 250, NarrowGap = 24;
    private const float PictureSide = 180, Margin = 36;

    /// <summary>Everything hangs on the frame, which can have any size.</summary>
    private void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -10, 900, 600), Localization.Get(Localization.P_TITLE_MESSAGE).ToUpperInvariant());
        (mMainRect, mTxtTitle, btnBack) = (window.Frame, window.Title, window.Close);
        var frame = mMainRect.Object;
        // Title and close button are hung on the frame's own edges, so that they follow when a
        // message changes its size.
        Pin(mTxtTitle.Object.Parent!, new Vector2(0.5f, 1), Vector2.Zero);
        Pin(btnBack!.Object, Vector2.One, new Vector2(-80, -16));

        var field = Kit.Field(frame, Spot.Fill());
        field.Stretch(54, 196, 54, 76);
        mViewRect = Kit.List(field.Object, new Spot(0, 0, 720, 300));
        mTxtContent = Kit.Paragraph(mViewRect.Content!.Object, new Spot(0, 0, 720, 300), "", TextSize, Align.Center);
        // Long text has to keep its size, or it would shrink instead of scrolling.
        mTxtContent.Shrinks = false;
        var bar = mViewRect.VerticalBar!.Rect;
        (bar.AnchorMin, bar.AnchorMax, bar.SizeDelta, bar.AnchoredPosition) = (new Vector2(1, 0), Vector2.One, new Vector2(14, 0), new Vector2(14, 0));
        mImgRepresentative = Kit.Icon(field.Object, new Spot(0, 0, PictureSide, PictureSide), null);
        mImgRepresentative.Enabled = true;
        mImgRepresentative.Rect.Anchor(0, 0.5f);
        // The middle lies at 36 + 90 + 14 = 140 from the field's left edge, so the picture ends at
        // 230.
        mImgRepresentative.Rect.AnchoredPosition = new Vector2(Margin + PictureSide / 2 + 14, 0);

        var row = Kit.Area(frame, new Spot(0, 0, 0, 104), "Buttons");
        row.FitsWidth = true;
        row.Anchor(0.5f, 0);
        // With its middle at 114 and a height of 104 the row reaches up to 166, which stays below
        // the field's lower edge at 196.
        row.AnchoredPosition = new Vector2(0, 114);
        buttons = row.Object.Add<RowLayout>(r => r.Align = Align.Center);
        mBtnAdditionalDo = Kit.Button(row.Object, new Spot(0, 0, ButtonWidth, 104), "", ButtonColor.Blue);
        mBtnYes = Kit.Button(row.Object, new Spot(0, 0, ButtonWidth, 104), "", ButtonColor.Green);
        mBtnNo = Kit.Button(row.Object, new Spot(0, 0, ButtonWidth, 104), "", ButtonColor.Red);

        void Pin(SceneObject part, Vector2 corner, Vector2 place)
        {
            part.SetParent(frame, keepWorldPlacement: false);
            part.Rect!.Anchor(corner.X, corner.Y);
            part.Rect.AnchoredPosition = place;
        }
    }

    /// <summary>Short texts stand in the middle of the field, long ones scroll.</summary>
    private void Arrange()
    {
        // Reads which buttons are active, so SetButton must have run for all three. Three narrow
        // ones take 3 * 250 + 2 * 24 = 798, two wide ones 2 * 330 + 44 = 704.
        var isFull = mBtnYes.Object.IsActive && mBtnNo.Object.IsActive && mBtnAdditionalDo.Object.IsActive;
        buttons.Spacing = isFull ? NarrowGap : ButtonGap;
        foreach (var button in buttons.Object.Children) button.Rect!.Width = isFull ? NarrowButton : ButtonWidth;

        // With a picture the text starts at 180 + 2 * 36 = 252, clear of the picture's end at 230.
        var left = mMessage.repImage == null ? Margin : PictureSide + 2 * Margin;
        mViewRect.Rect.Stretch(left, 14, Margin, 14);
        // Read only after the stretch, since the width decides how the text wraps and so how high
        // it is. The text is at least as high as the view.
        var view = mViewRect.Viewport.Size;
        mTxtContent.Rect.Size = new Vector2(view.X, Math.Max(view.Y, mTxtContent.Rect.PreferredHeight(view.X)));
        // Stopped first, so that a scroll begun in the last message does not carry the new one
        // away.
        mViewRect.StopMovement();
        mViewRect.NormalizedPosition = Vector2.One;
    }
}
