/*
 * Checks how texts are looked up, in which language, and what is answered when there is none. Run
 * starts a host with two small language files made from Localization.idString and gathers the log
 * in lines, which the last test compares. The tests then read through Localization,
 * LocalizationGetter or a LocalizedLabel, and where the chosen language matters they hand in a
 * store of their own.
 */
namespace Varrow.Rules.Tests;

public class LocalizationTests
{
    private const string Unknown = "NO_SUCH_KEY";

    private readonly List<string> lines = [];

    private HeadlessHost Run(IKeyValueStore? store = null)
    {
        // A language file is a JSON array in the order of idString, so the place of a text is its
        // id number.
        static string File(Func<string, string> text) => System.Text.Json.JsonSerializer.Serialize(Localization.idString.Select(text));
        var texts = new Dictionary<string, string>
        {
            ["Data/Localization_english"] = File(key => key == nameof(Localization.ID.INFO) ? "" : "en " + key + @"\n!"),
            ["Data/Localization_spanish"] = File(key => "es " + key),
        };
        var host = new HeadlessHost(new WorldServices { Content = new ContentPack(texts: texts), Store = store ?? new MemoryStore() });
        host.World.Log.Written += (_, line) => lines.Add(line);
        DevSetting.EnableLog = true;
        return host;
    }

    [Fact]
    public void A_text_is_found_by_id_number_and_key_in_the_language_of_the_moment()
    {
        var store = new MemoryStore();
        using (Run(store))
        {
            // Get hands out the stored text as it is, with the backslash. LocalizationGetter below
            // turns the two characters into a real line break.
            Assert.Equal(@"en P_TITLE_THRONE\n!", Localization.Get(0));
            Assert.Equal(@"en POWER_UP_DESCRIPTION_9\n!", Localization.Get(633));
            var getter = new LocalizationGetter("CLAIM");
            Assert.Equal("en CLAIM\n!", getter.Get());

            Localization.currentLanguage = "spanish";

            // The getter was made while English was on and still answers in Spanish, so it does
            // not hold on to its first text.
            Assert.Equal("es CLAIM", getter.Get());
            Assert.Equal("es CLAIM", Localization.Get(Localization.ID.CLAIM));
            Assert.Equal("es CLAIM", Localization.Get("CLAIM"));
            // There is no German file, so the language stays as it was.
            Localization.currentLanguage = "german";
            Assert.Equal("spanish", Localization.currentLanguage);
        }
        // A new host on the same store starts in Spanish, so the choice was stored without an
        // explicit save.
        using (Run(store)) Assert.Equal("es CLAIM", Localization.Get(Localization.CLAIM));
    }

    [Fact]
    public void A_label_speaks_the_new_language_when_it_is_switched_on_again()
    {
        using var host = Run();
        var item = host.World.Create("title");
        var label = item.Add<Label>();
        item.Add<LocalizedLabel>(l => (l.idString, l.style) = ("CLAIM", LocalizedLabel.Style.UpperCase));
        // The label shows the raw text, and the upper-case style turns the n after the backslash
        // into a capital too.
        Assert.Equal(@"EN CLAIM\N!", label.Text);

        Localization.currentLanguage = "spanish";
        // Switching the item off and on makes the label read its text again in the new language.
        item.SetActive(false);
        item.SetActive(true);

        Assert.Equal("ES CLAIM", label.Text);
    }

    [Fact]
    public void A_stored_language_without_a_file_shows_english()
    {
        var store = new MemoryStore();
        store.SetString("currentLanguage", "vietnamese");
        // The stored name has no file here, so the host has to fall back to English instead of
        // showing empty texts.
        using (Run(store)) Assert.StartsWith("en ", Localization.Get(Localization.ID.CLAIM));
    }

    [Fact]
    public void What_has_no_text_answers_with_its_default_and_complains_once()
    {
        using (Run())
        {
            Assert.Equal("", Localization.Get(9999));
            Assert.Equal("", Localization.Get(-1));
            var getter = new LocalizationGetter(Unknown, "Bob");
            // Asked twice, the getter gives its default twice but writes one line to the log.
            // GetCached, which has no default, answers with the key itself.
            Assert.Equal(["Bob", "Bob"], [getter.Get(), getter.Get()]);
            Assert.Equal([Unknown, Unknown], [LocalizationGetter.GetCached(Unknown), LocalizationGetter.GetCached(Unknown)]);
            Assert.Equal("Facts", new LocalizationGetter("INFO", "Facts").Get());
            // INFO is missing from the log: its key is known, so the empty text gives way to the
            // default without a complaint. Get by number, on the other hand, reports each failed
            // call.
            Assert.Equal(["Not found id 9999", "Not found id -1", "Not found idString " + Unknown, "Not found idString " + Unknown], lines);
        }
    }
}
