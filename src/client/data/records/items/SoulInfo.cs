/*
 * Holds both soul amounts, each with its own tank level.
 */
namespace Tessary.Data;

public struct SoulInfo
{
    public int Blue;
    public int BlueTankLv;
    public int Red;
    public int RedTankLv;
}
