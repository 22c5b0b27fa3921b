/*
 * Runs the generator over a small english.json and checks which line it reports and that the
 * generated code can be parsed.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;
using Varrow.TextIds;

namespace Varrow.ContentBuilder.Tests;

public class TextIdTests
{
    [Theory]
    [InlineData("\"YES\": \"Yes\",\n\n\"NO\": \"A \\\"no\\\" & <more>\"", null)]
    [InlineData("\"YES\": \"Yes\",\n\"YES\": \"Yes\"", 2)]
    [InlineData("\"NONE\": \"Nothing\"", 1)]
    [InlineData("\"YES\": \"Yes\",\n\"NO WAY\": \"No\"", 2)]
    [InlineData("\"YES\": \"Yes\", \"NO\": \"No\"", 1)]
    public void A_line_that_names_no_new_text_fails_the_build(string lines, int? line)
    {
        var driver = CSharpGeneratorDriver.Create([new TextIdGenerator().AsSourceGenerator()], [new English($"{{\n{lines}\n}}")]);

        driver.RunGeneratorsAndUpdateCompilation(CSharpCompilation.Create("texts"), out var code, out var faults);

        Assert.Equal(line, faults.SingleOrDefault()?.Location.GetLineSpan().StartLinePosition.Line);
        // The code must parse even when a fault was reported.
        Assert.Empty(code.SyntaxTrees.SelectMany(tree => tree.GetDiagnostics()));
    }

    private sealed class English(string text) : AdditionalText
    {
        public override string Path => "english.json";
        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
