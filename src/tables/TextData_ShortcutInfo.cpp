#include "tables/TextData_ShortcutInfo.h"

#include "tables/TableReader.h"

TextData_ShortcutInfo& TextDataHolder::GetTextData_ShortcutInfo() {
    return Held<TextData_ShortcutInfo>();
}
static const TableResource shortcutInfo("Harvolen_ShortcutInfo", TextDataHolder::GetTextData_ShortcutInfo,
                                        &TextData_ShortcutInfo::ReadTextData);

bool TextData_ShortcutInfo::ReadTextData(std::string_view text) {
    *this = {};
    // If a shortcut, key or heading has several rows, the first one counts.
    auto add = [](auto& dictionary, auto key, auto value) {
        if (!dictionary.Contains(key)) dictionary.Add(key, value);
    };
    return ReadTable(text, RowIds::Any, [&](const TableRow& row) {
        enum Column { Kind, Index, KeyCode, Term }; // of rows for shortcuts
        enum ColumnOfNames { Key = 1, Name };       // of rows for keys and headings
        if (row[Kind].Text().empty()) return;
        enum { Shortcut = 1, KeyName, KeyHeader };
        switch (row[Kind].Int()) {
        case Shortcut: {
            ShortcutKeyInfo shortcut;
            row.Read(Index, shortcut.shortcutIndex);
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
