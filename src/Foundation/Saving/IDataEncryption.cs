/*
 * Turns texts into their stored form and back; equal texts must give equal results, since
 * DataSaver looks entries up by scrambled key.
 */
namespace Varrow.Foundation;

public interface IDataEncryption
{
    string encryptValue(string pText);
    string decryptValue(string pText);
}
