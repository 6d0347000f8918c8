using System.Text;

namespace Assets.data.table;

/// <summary>Packs tables into the form that <see cref="Table{DataType}"/> reads.</summary>
public static class TableWriter
{
    public static byte[] pack(TableSource table)
    {
        var plain = new MemoryStream();
        using var writer = new BinaryWriter(plain, Encoding.UTF8);
        writer.Write(table.rows.Count);
        foreach (var row in table.rows)
        {
            foreach (var column in table.schema.columns) writeCell(writer, table, row, column);
            writer.Write(TableFormat.endOfRow);
        }
        for (var i = 0; i < TableFormat.checkValues; i++) writer.Write(TableFormat.checkValue(i));
        using var cipher = TableFormat.makeCipher();
        return cipher.EncryptCbc(plain.ToArray(), cipher.IV, cipher.Padding);
    }

    static void writeCell(BinaryWriter writer, TableSource table, SourceRow row, Column column)
    {
        var headings = table.headingsOf(column);
        if (headings.All(heading => row[heading] == "")) return;
        writer.Write(column.number);
        switch (column.kind)
        {
            case CellKind.int32:
                var number = row.number(column.name);
                if (number != (int)number) throw new TableSourceException(row.line, $"{number} in column {column.name} is too large");
                writer.Write((int)number);
                break;
            case CellKind.int64:
                writer.Write(row.number(column.name));
                break;
            case CellKind.flag:
                if (!bool.TryParse(row[column.name], out var flag)) throw new TableSourceException(row.line, $"column {column.name} takes true or false");
                writer.Write(flag);
                break;
            case CellKind.text:
                writer.Write(row[column.name]);
                break;
            case CellKind.localized:
                foreach (var (language, heading) in TableSource.languages.Zip(headings))
                {
                    writer.Write(language);
                    writer.Write(row[heading]);
                }
                break;
        }
    }
}
