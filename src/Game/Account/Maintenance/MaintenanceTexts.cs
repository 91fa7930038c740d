/*
 * Picks the maintenance wording for a language tag and builds two-line messages from it: the
 * notice first, then a sentence about what to do or what is shown. Of chooses the set of texts,
 * and Message and CachedDataMessage each pass their pair of sentences to Join, which takes one of
 * them depending on whether an end is known.
 */
namespace Cellora.Account;

/// <summary>
/// What players read while the server is under maintenance, in one language. "{0}" is the time at which it ends.
/// </summary>
sealed record MaintenanceTexts(
    string TimeFormat, string Title, string Button, string Notice,
    string RetryAfter, string RetryLater, string CachedUntil, string Cached)
{
    /// <summary>
    /// For 5 March, 14:30, this gives "3/5 14:30" in the invariant culture, and the European one "5
    /// Mar 14:30". Month names follow the culture that the caller formats with.
    /// </summary>
    const string EastAsianTime = "M/d HH:mm";
    const string EuropeanTime = "d MMM HH:mm";

    /// <summary>In the language of the system.</summary>
    public static MaintenanceTexts Current => Of(Device.Language);

    /// <summary>
    /// Arms are tried from the top, so the one for Traditional Chinese must stay above the general
    /// "zh": "zh-Hant-TW" and "zh-HK" stop at the first, "zh-CN" and a bare "zh" at the second.
    /// Case counts, and an unlisted language gets English. The arguments are all strings and go by
    /// position, so two that are swapped still compile.
    /// </summary>
    public static MaintenanceTexts Of(string language) => language.Split('-') switch
    {
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => new(EastAsianTime, "伺服器維護中", "確定", "伺服器正在維護中。",
            "請於 {0} 之後重試。", "請稍後重試。",
            "在 {0} 之前顯示的是最後儲存的資訊。", "目前顯示的是最後儲存的資訊。"),
        ["zh", ..] => new(EastAsianTime, "服务器维护中", "确定", "服务器正在维护中。",
            "请在 {0} 之后重试。", "请稍后重试。",
            "在 {0} 之前显示的是最后保存的信息。", "当前显示的是最后保存的信息。"),
        ["fr", ..] => new(EuropeanTime, "Maintenance du serveur", "OK", "Le serveur est en maintenance.",
            "Veuillez réessayer après {0}.", "Veuillez réessayer plus tard.",
            "Les dernières données enregistrées sont affichées jusqu'à {0}.",
            "Les dernières données enregistrées sont affichées."),
        ["de", ..] => new("d. MMM HH:mm", "Serverwartung", "OK", "Der Server wird gerade gewartet.",
            "Bitte versuche es nach {0} erneut.", "Bitte versuche es später erneut.",
            "Bis {0} werden die zuletzt gespeicherten Daten angezeigt.", "Es werden die zuletzt gespeicherten Daten angezeigt."),
        ["it", ..] => new(EuropeanTime, "Manutenzione del server", "OK", "Il server è in manutenzione.",
            "Riprova dopo le {0}.", "Riprova più tardi.",
            "Fino alle {0} vengono mostrati gli ultimi dati salvati.", "Vengono mostrati gli ultimi dati salvati."),
        ["ja", ..] => new(EastAsianTime, "サーバーメンテナンス中", "確認", "サーバーメンテナンス中です。",
            "{0} 以降に再度お試しください。", "しばらくしてから再度お試しください。",
            "{0} までは最後に保存された情報が表示されます。", "最後に保存された情報が表示されます。"),
        ["ko", ..] => new(EastAsianTime, "서버 점검 중", "확인", "서버 점검 중입니다.",
            "{0} 이후에 다시 시도해주세요.", "잠시 후 다시 시도해주세요.",
            "{0} 까지는 마지막으로 저장된 정보가 표시됩니다.", "마지막으로 저장된 정보가 표시됩니다."),
        ["pt", ..] => new(EuropeanTime, "Manutenção do servidor", "OK", "O servidor está em manutenção.",
            "Tente novamente após {0}.", "Tente novamente mais tarde.",
            "Até {0} são exibidos os últimos dados salvos.", "São exibidos os últimos dados salvos."),
        ["ru", ..] => new(EuropeanTime, "Технические работы", "OK", "На сервере ведутся технические работы.",
            "Попробуйте снова после {0}.", "Попробуйте позже.",
            "До {0} отображаются последние сохранённые данные.", "Отображаются последние сохранённые данные."),
        ["es", ..] => new(EuropeanTime, "Mantenimiento del servidor", "OK", "El servidor está en mantenimiento.",
            "Inténtalo de nuevo después de las {0}.", "Inténtalo de nuevo más tarde.",
            "Hasta las {0} se muestran los últimos datos guardados.", "Se muestran los últimos datos guardados."),
        _ => new("MMM d, h:mm tt", "Server Maintenance", "OK", "The server is under maintenance.",
            "Please try again after {0}.", "Please try again shortly.",
            "The last saved data is shown until {0}.", "The last saved data is shown."),
    };

    /// <summary>
    /// The end arrives as finished text; neither the time zone nor TimeFormat is applied here.
    /// </summary>
    public string Message(string? untilText) => Join(untilText, RetryAfter, RetryLater);

    public string CachedDataMessage(string? untilText) => Join(untilText, CachedUntil, Cached);

    /// <summary>
    /// Null and empty both mean that no end is known. Replace puts the text in as it is, so braces
    /// in it do no harm, as they could in a format string. In English "Mar 5, 2:30 PM" gives
    /// "Please try again after Mar 5, 2:30 PM." on the second line.
    /// </summary>
    string Join(string? untilText, string withEnd, string withoutEnd) => string.IsNullOrEmpty(untilText)
        ? $"{Notice}\n{withoutEnd}"
        : $"{Notice}\n{withEnd.Replace("{0}", untilText, StringComparison.Ordinal)}";
}
