using System.Collections.Frozen;

namespace Varrow.Rules;

/// <summary>Every text that the player reads, in the chosen language.</summary>
public static partial class Localization
{
    public const string defaultLanguage = "english";

    private const string mFolder = "Data";
    public const string LanguageSetting = "currentLanguage";

    /// <summary>The languages that can be chosen, with their packed files.</summary>
    public static readonly FrozenDictionary<string, string> languageDict = new Dictionary<string, string>
    {
        [defaultLanguage] = "Localization_english",
        ["spanish"] = "Localization_spanish",
    }.ToFrozenDictionary();

    /// <summary>Key names by text id.</summary>
    public static readonly IReadOnlyList<string> idString = [.. Enum.GetNames<ID>().Where(name => name != nameof(ID.NONE))];

    private static readonly FrozenDictionary<string, int> ids = idString.Index().ToFrozenDictionary(key => key.Item, key => key.Index);

    /// <summary>What the running game has loaded.</summary>
    private sealed class Loaded
    {
        public string? mLanguageTemp;
        public string[]? mTexts;
    }

    private static Loaded Current => World.Current.Singleton(() => new Loaded());

    /// <summary>Setting it loads its texts at once, and everyone hears of it.</summary>
    public static string currentLanguage
    {
        get => World.Current.Services.Store.GetString(LanguageSetting) is { } stored && languageDict.ContainsKey(stored) ? stored : defaultLanguage;
        set
        {
            if (value == currentLanguage || !languageDict.ContainsKey(value)) return;
            PlayerPrefSaver.Save(LanguageSetting, value);
            Init();
            TGame.raiseEvent(new LanguageChangedEvent());
        }
    }

    public static void Init()
    {
        var current = Current;
        var language = currentLanguage;
        if (current.mLanguageTemp == language) return;
        current.mTexts = GetJsonList(ParserUtils.getTextContent($"{mFolder}/{languageDict[language]}", false));
        current.mLanguageTemp = language;
    }

    public static string[] GetJsonList(string json) => JsonHelper.getJsonArray<string>(json);

    public static string[] GetTexts()
    {
        if (Current.mTexts == null) Init();
        return Current.mTexts!;
    }

    public static string Get(ID id) => Get((int)id);

    /// <summary>Empty, with a line in the log, for an id without a text.</summary>
    public static string Get(int id)
    {
        var texts = GetTexts();
        if (id >= 0 && id < texts.Length) return texts[id];
        Debug.LogError("Not found id " + id);
        return "";
    }

    public static string Get(string key)
    {
        var index = -1;
        return Get(key, ref index);
    }

    /// <summary>Also tells the id of the key; -1 when there is no such key.</summary>
    public static string Get(string key, ref int index)
    {
        index = ids.GetValueOrDefault(key, -1);
        if (index >= 0) return Get(index);
        Debug.LogError("Not found idString " + key);
        return "";
    }

    /// <summary>Also tells the id of the key; an unknown key leaves it as it was.</summary>
    public static string Get(string key, ref ID id)
    {
        var index = -1;
        var text = Get(key, ref index);
        if (index >= 0) id = (ID)index;
        return text;
    }
}
