#include "tables/combat/TextData_SkillTeaching.h"

#include "tables/TableReader.h"

TextData_SkillTeaching& TextData_SkillTeaching::Get() {
    static TextData_SkillTeaching table;
    return table;
}
static const TableResource skillTeaching("Harvolen_SkillTeaching", TextData_SkillTeaching::Get,
                                         &TextData_SkillTeaching::ReadTextData);

bool TextData_SkillTeaching::ReadTextData(std::string_view text) {
    terms.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        Terms asked;
        int book = 0;
        row.Read(2, asked.Before, asked.Level, asked.Coins, book, asked.Gift);
        asked.TakesBook = book != 0;
        terms.Set(row.Id(), asked);
    });
}
