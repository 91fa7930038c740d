namespace Cellora.Account;

sealed class AccountSetup : FolderSetup;
