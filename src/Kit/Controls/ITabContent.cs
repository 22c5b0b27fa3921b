namespace Varrow.Ui;

/// <summary>On an object that a tab shows: hears when the tab is turned on or off.</summary>
public interface ITabContent
{
    void OnTab(bool pActive);
}
