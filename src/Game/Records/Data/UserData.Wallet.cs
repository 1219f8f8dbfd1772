namespace Tallowmere;

public sealed partial class UserData
{
    public void AddWalletElement(string element, int amount) => _Wallet[element] = GetWalletAmount(element) + amount;

    /// <summary>Whether there is enough is for the caller to ask.</summary>
    public void UseWalletElement(string element, int amount) => _Wallet[element] = GetWalletAmount(element) - amount;

    public void SetWalletElement(string element, int amount) => _Wallet[element] = amount;

    public int GetWalletAmount(string element) => _Wallet.GetValueOrDefault(element);
}
