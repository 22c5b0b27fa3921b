namespace Varrow.Rules;

/// <summary>Default names and bonus lines of the attributes, read when first asked for.</summary>
public sealed class AttributesCollection
{
    public const string FILE_PATH = "Data/Attributes";

    private AttributesCollection() => ParseFromData();

    public static AttributesCollection instance => World.Current.Singleton(() => new AttributesCollection());

    public AttributeDefinition[] attributes { get; private set; } = [];

    public void ParseFromData() => attributes = [.. ParserUtils.readSheet<AttributeDefinition>(FILE_PATH)];

    public AttributeDefinition? Get(int id) => Array.Find(attributes, attribute => attribute.id == id);
}
