/*
 * Picks the sentence, its two link words and the two addresses behind them for one language. For
 * takes the wording from Words and the addresses from the setting. LinkTexts and Urls are matched
 * by position: the terms are at 0 and the privacy policy at 1, so a change of order in one must be
 * made in the other.
 */
namespace Cellora.Consent;

/// <summary>The sentence that a new player confirms, and the words in it that open the terms and the privacy policy.</summary>
sealed record TermsNotice(string Message, string[] LinkTexts, string[] Urls)
{
    /// <summary>Korean has documents of its own, wherever the player lives.</summary>
    public static TermsNotice For(Language language, JxConsentSetting setting)
    {
        // Wording and addresses are chosen apart: Japanese gets its own words but the general
        // addresses, and only Korean gets the KR ones.
        var (terms, privacy, message) = Words(language);
        return new(message, [terms, privacy], language == Language.Korean
            ? [setting.termsOfServiceKRURL, setting.privacyPolicyKRURL]
            : [setting.termsOfServiceURL, setting.privacyPolicyURL]);
    }

    /// <summary>
    /// Each link word stands in its message letter for letter, so a changed translation has to
    /// change both. A language without a case, such as Russian, gets the English words.
    /// </summary>
    static (string Terms, string Privacy, string Message) Words(Language language) => language switch
    {
        Language.French => ("Conditions d'utilisation", "Politique de confidentialité",
            "En appuyant sur \"OK\", vous confirmez que vous acceptez nos Conditions d'utilisation et que vous avez pris "
            + "connaissance de notre Politique de confidentialité."),
        Language.German => ("Nutzungsbedingungen", "Datenschutzrichtlinie",
            "Durch Tippen auf \"OK\" bestätigen Sie, dass Sie unseren Nutzungsbedingungen zustimmen und unsere "
            + "Datenschutzrichtlinie zur Kenntnis genommen haben."),
        Language.Japanese => ("利用規約", "プライバシーポリシー",
            "「OK」をタップすることで、利用規約に同意し、プライバシーポリシーを確認したことになります。"),
        Language.Korean => ("이용약관", "개인정보 처리방침",
            "\"OK\" 버튼을 누르시면 당사의 이용약관과 개인정보 처리방침에 대해 읽고 확인한 것으로 간주합니다."),
        Language.Portuguese => ("Termos de Serviço", "Política de Privacidade",
            "Ao tocar em \"OK\", você confirma que concorda com nossos Termos de Serviço e reconhece nossa Política de "
            + "Privacidade."),
        Language.Spanish => ("Términos de Servicio", "Política de Privacidad",
            "Al tocar \"OK\", confirma que está de acuerdo con nuestros Términos de Servicio y reconoce nuestra Política de "
            + "Privacidad."),
        _ => ("Terms of Service", "Privacy Policy",
            "By tapping \"OK,\" you confirm that you agree to our Terms of Service and acknowledge our Privacy Policy."),
    };
}
