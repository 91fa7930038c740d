namespace Cellora.Account;

enum PembaState { TryInitialize, Ready, FailInitialize }
