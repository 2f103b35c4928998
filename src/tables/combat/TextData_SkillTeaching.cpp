/*
 * Keeps what each skill asks of a learner, by skill number. The table is registered with its
 * reader as a static object, and Table() creates it on first use, whichever file's statics are set
 * up first.
 */
#include "tables/combat/TextData_SkillTeaching.h"

#include "protocol/enums/Items.h"
#include "tables/TableReader.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_SkillTeaching& TextData_SkillTeaching::Table() {
    static auto& table = *new TextData_SkillTeaching; // never destroyed, like the tables of TextDataHolder
    return table;
}
static const TableResource skillTeaching("Harvolen_SkillTeaching", TextData_SkillTeaching::Table,
                                         &TextData_SkillTeaching::ReadTextData);

// Searches all items on each call, so it is better not used in long loops.
int TextData_SkillTeaching::BookOf(int skill) {
    for (const auto& [index, item] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
        if (item->iItem_DetailType == ToInt(ItemDetailType::Skill_Book) && item->iSpecialIndex == skill) return index;
    return 0;
}

bool TextData_SkillTeaching::ReadTextData(std::string_view text) {
    // Otherwise skills missing from a newly read text would keep their old terms.
    terms.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Before = 2 };
        SkillTerms asked;
        int book = 0;
        row.Read(Before, asked.Before, asked.Level, asked.Coins, book, asked.Gift);
        asked.TakesBook = book != 0;
        terms.Set(row.Id(), asked);
    });
}
