/*
 * Fills three dictionaries from one table: the number in a row's first cell tells whether it is a
 * shortcut, a key's name or a heading, and so how its other cells are read.
 */
#include "tables/TextData_ShortcutInfo.h"

#include "tables/TableReader.h"

TextData_ShortcutInfo& TextDataHolder::GetTextData_ShortcutInfo() {
    return Held<TextData_ShortcutInfo>();
}
static const TableResource shortcutInfo("Harvolen_ShortcutInfo", TextDataHolder::GetTextData_ShortcutInfo,
                                        &TextData_ShortcutInfo::ReadTextData);

bool TextData_ShortcutInfo::ReadTextData(std::string_view text) {
    *this = {};
    // The first row of a shortcut, key or heading counts, so that others can be put above the usual ones.
    auto add = [](auto& dictionary, auto key, auto value) {
        // With two rows for shortcut 5, the upper one is stored; the lower one finds the number
        // taken and is dropped.
        if (!dictionary.Contains(key)) dictionary.Add(key, value);
    };
    return ReadTable(text, RowIds::Any, [&](const TableRow& row) {
        const Cell kind = row[0];
        // Rows without a kind are passed over before the cell is read as a number.
        if (kind.Text().empty()) return;
        enum Kind { Shortcut = 1, KeyName, KeyHeader };
        enum ColumnOfNames { Key = 1, Name }; // of the last two kinds
        switch (kind.Int()) {
        case Shortcut: {
            enum Column { Index = 1, KeyCode, Term };
            ShortcutKeyInfo shortcut;
            row.Read(Index, shortcut.shortcutIndex);
            // An empty cell leaves keyCode at 0, which means no key.
            if (!row[KeyCode].Text().empty()) row.Read(KeyCode, shortcut.keyCode);
            row.Read(Term, shortcut.translateKey, shortcut.sortIndex);
            add(dicShortcutDefault, shortcut.shortcutIndex, shortcut);
            break;
        }
        case KeyName: add(dicKeyCodeMapping, row[Key].To<int16_t>(), row[Name].To<std::string>()); break;
        case KeyHeader: add(dicKeyHeaderMapping, row[Key].To<int16_t>(), row[Name].To<std::string>()); break;
        }
    });
}
