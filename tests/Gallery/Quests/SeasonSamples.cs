namespace Cellora.Gallery;

static class SeasonSamples
{
    [Sample] static PageFrame SeasonValentine(SteppedGame game) => Page(game, 2, 14);

    [Sample] static PageFrame SeasonEaster(SteppedGame game) => Page(game, 4, 1);

    [Sample] static PageFrame SeasonSummer(SteppedGame game) => Page(game, 8, 1);

    [Sample] static PageFrame SeasonHalloween(SteppedGame game) => Page(game, 10, 31);

    [Sample] static PageFrame SeasonBlackFriday(SteppedGame game) => Page(game, 11, 26);

    [Sample] static PageFrame SeasonChristmas(SteppedGame game) => Page(game, 12, 24);

    static PageFrame Page(SteppedGame game, int month, int day)
    {
        var season = game.StartSeason(month, day).CurrentEvent!;
        var page = new PageFrame(season.Info.EventName)
        {
            Body = { Spacing = 32, With = { new Element { Height = 120 }, new Wordmark() } },
        };
        for (var place = 0; place < 3; place++)
        {
            var row = new ListRow { Body = { new Label($"Row {place + 1}", Fonts.Name) { Color = Palette.Slate } } };
            row.ShowMotif(place);
            page.Body.Add(row);
        }
        return page;
    }
}
