using System.Globalization;

namespace Varrow.Rules;

/// <summary>Reads the packed data sheets.</summary>
public static partial class ParserUtils
{
    /// <summary>The text at a path such as "Data/Rarities"; empty, with a line in the log, when there is none.</summary>
    public static string getTextContent(string path, bool decrypt) =>
        getTextContent(path, decrypt ? GameData.assetEncryption : null);

    public static string getTextContent(string path, IDataEncryption? encryption)
    {
        if (World.Current.Services.Content.Text(path) is { } text) return encryption?.decryptValue(text) ?? text;
        Debug.LogWarning("Not Found file " + path);
        return "";
    }

    /// <summary>The records of a sheet, in order.</summary>
    public static List<T> readSheet<T>(string path) => JsonHelper.getJsonList<T>(getTextContent(path, true));

    /// <summary>Hands over each record of a sheet, in order.</summary>
    public static void parser<T>(string path, Action<T> action) => readSheet<T>(path).ForEach(action);

    public static int[] toIntArray(string value, char separator) =>
        Array.ConvertAll(value.Split(separator), part => int.Parse(part, CultureInfo.InvariantCulture));
}
