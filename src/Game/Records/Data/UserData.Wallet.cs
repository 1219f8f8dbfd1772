namespace Tallowmere;

public sealed partial class UserData
{
    /// <summary>Adds to what is there. More than the largest number can't be owned.</summary>
    public void AddWalletElement(string element, int amount) => _Wallet[element] = Limit((long)GetWalletAmount(element) + amount);

    /// <summary>Whether there is enough is for the caller to ask.</summary>
    public void UseWalletElement(string element, int amount) => _Wallet[element] = Limit((long)GetWalletAmount(element) - amount);

    public void SetWalletElement(string element, int amount) => _Wallet[element] = amount;

    public int GetWalletAmount(string element) => _Wallet.GetValueOrDefault(element);

    private static int Limit(long amount) => (int)Math.Clamp(amount, int.MinValue, int.MaxValue);
}
