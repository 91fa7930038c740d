namespace Cellora.Levels;

static class Repository
{
    /// <summary>A folder of the repository in which the tool runs.</summary>
    public static string Find(string name)
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Cellora.slnx")))
                return Path.Combine(folder.FullName, name);
        throw new DirectoryNotFoundException("No Cellora.slnx above the program: run it from the repository");
    }
}
