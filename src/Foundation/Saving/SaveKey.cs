/*
 * Carries one entry of ListSaveKey, which fills it through init and later replaces only the value,
 * because its dictionary files the pair under the key.
 */
namespace Varrow.Foundation;

/// <summary>A scrambled key with its scrambled value.</summary>
public sealed partial class SaveKey
{
    private string a = "";
    private string b = "";

    public SaveKey init(string pKey, string pValue)
    {
        a = pKey;
        b = pValue;
        return this;
    }

    public string getKey() => a;
    public string getValue() => b;
    public void setValue(string pValue) => b = pValue;
}
