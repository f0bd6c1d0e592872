using System.Reflection;
using System.Reflection.Emit;

namespace Zuvivi.Tools.Contents;

/// <summary>One IL instruction. <paramref name="Operand"/> is a token or an index; <paramref name="Targets"/> are the offsets it may jump to.</summary>
internal readonly record struct Instruction(int Offset, OpCode Code, int Operand, int[] Targets)
{
    private static readonly Dictionary<short, OpCode> codes = typeof(OpCodes)
        .GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!)
        .ToDictionary(code => code.Value);

    /// <summary>The index of an argument or local, which short forms such as "ldarg.1" carry in their name.</summary>
    public int Index => Code.OperandType == OperandType.InlineNone ? Code.Name![^1] - '0' : Operand;

    public static IEnumerable<Instruction> Read(byte[] il)
    {
        for (int at = 0; at < il.Length; )
        {
            var code = codes[il[at] == 0xFE ? (short)(0xFE00 | il[at + 1]) : il[at]];
            int start = at + code.Size;
            int size = code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(il, start),
                _ => 4,
            };
            int operand = size switch
            {
                0 => 0,
                1 => il[start],
                2 => BitConverter.ToUInt16(il, start),
                _ => BitConverter.ToInt32(il, start),
            };
            int next = start + size;
            int[] targets = code.OperandType switch
            {
                OperandType.ShortInlineBrTarget => [next + (sbyte)operand],
                OperandType.InlineBrTarget => [next + operand],
                OperandType.InlineSwitch => [.. Enumerable.Range(1, operand).Select(i => next + BitConverter.ToInt32(il, start + 4 * i))],
                _ => [],
            };
            yield return new Instruction(at, code, operand, targets);
            at = next;
        }
    }
}
