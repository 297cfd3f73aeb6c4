namespace Lumo.ContentBuilder;

/// <summary>
/// One file that the content build makes. Jobs run side by side, and one whose fingerprint has not changed
/// since its file was made is left out.
/// </summary>
/// <param name="Output">Path below the output folder, with forward slashes.</param>
/// <param name="Fingerprint">Text that changes whenever the file would: sources, settings, version of the recipe.</param>
/// <param name="Make">Returns the file's content.</param>
public sealed record Job(string Output, string Fingerprint, Func<byte[]> Make);
