/*
 * Keeps settings as a list of text pairs in memory, read from the store when the instance is made.
 * Set changes only the list; Save turns it into JSON, scrambles it and stores it under one key.
 * The typed getters parse the text anew on each call.
 */
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Varrow.Foundation;

/// <summary>A few settings apart from the saved game, so that they outlive a reset and can be read before it loads.</summary>
public sealed class SimpleSaver
{
    private const string KEY = "uj_uwyk_m_lkyp_r_oni";

    /// <summary>
    /// The pairs are plain fields, which the serializer leaves out without IncludeFields.
    /// </summary>
    private static readonly JsonSerializerOptions Compact = new() { IncludeFields = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly GameEncryption encription = new(ScrambleKeys.Settings);
    private readonly KeyValueList listKeyValue;
    private bool isChanged;

    /// <summary>
    /// Load needs encription, which is ready because field initializers run before this body.
    /// </summary>
    private SimpleSaver() => listKeyValue = Load() ?? new KeyValueList();

    public static SimpleSaver instance => World.Current.Singleton(static () => new SimpleSaver());

    public void Set(string pKey, object? pValue)
    {
        // Null becomes an empty text, and numbers are written the same in every culture.
        var text = Convert.ToString(pValue, CultureInfo.InvariantCulture) ?? "";
        if (Find(pKey) is { } found) found.v = text;
        else listKeyValue.data.Add(new KeyValue { k = pKey, v = text });
        isChanged = true;
    }

    public string Get(string pKey, string pDefault) => Find(pKey)?.v ?? pDefault;
    /// <summary>
    /// The default stands in only for a missing key; a stored text that is no number, such as
    /// "abc", gives 0.
    /// </summary>
    public int GetInt(string pKey, int pDefault) => Find(pKey) is not { } found ? pDefault : NumberText.TryInt(found.v, out var value) ? value : 0;
    public float GetFloat(string pKey, float pDefault) => Find(pKey) is not { } found ? pDefault : NumberText.TryFloat(found.v, out var value) ? value : 0;
    public bool GetBool(string pKey, bool pDefault) => Find(pKey) is { } found ? bool.TryParse(found.v, out var value) && value : pDefault;

    public void Save()
    {
        if (!isChanged) return;
        PlayerPrefSaver.Save(KEY, encription.encryptValue(JsonSerializer.Serialize(listKeyValue, Compact)));
        isChanged = false;
    }

    /// <summary>
    /// Still scrambled; Load decrypts it.
    /// </summary>
    public string GetAllStringData() => PlayerPrefSaver.LoadString(KEY, "");

    private KeyValue? Find(string pKey) => listKeyValue.data.Find(pair => string.Equals(pair.k, pKey, StringComparison.Ordinal));

    private KeyValueList? Load()
    {
        var text = encription.decryptValue(GetAllStringData());
        if (text.Length == 0) return null;
        // JSON whose data is null is refused, since Find and Set use the list unchecked.
        try { return JsonSerializer.Deserialize<KeyValueList>(text, Compact) is { data: not null } list ? list : null; }
        catch (JsonException e)
        {
            PlatformLog.Error($"The settings cannot be read: {e.Message}");
            return null;
        }
    }

    private sealed class KeyValueList
    {
        public List<KeyValue> data = [];
    }

    private sealed class KeyValue
    {
        public string k = "";
        public string v = "";
    }
}
