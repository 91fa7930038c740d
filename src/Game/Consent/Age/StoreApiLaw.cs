namespace Cellora.Consent;

/// <summary>What a country keeps from players below an age, in years.</summary>
readonly record struct StoreApiLaw(Restrictions Preset, int Threshold);
