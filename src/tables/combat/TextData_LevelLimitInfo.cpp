/*
 * Reads from which level a window may be opened, and compares that with the level of the player's
 * own character.
 */
#include "tables/combat/TextData_LevelLimitInfo.h"

#include "tables/TableReader.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TextData_LevelLimitInfo& TextDataHolder::GetTextData_LevelLimitInfo() {
    return Held<TextData_LevelLimitInfo>();
}
static const TableResource levelLimitInfo("Harvolen_LevelLimitInfo", TextDataHolder::GetTextData_LevelLimitInfo,
                                          &TextData_LevelLimitInfo::ReadTextData);

bool TextData_LevelLimitInfo::ReadTextData(std::string_view text) {
    Dic_Resources.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        // Column 2 isn't read.
        enum Column { Window = 1, Level = 3 };
        // The number isn't used, so the row counts all the same.
        if (!ParseNumber<int>(row[0].Text())) Log::Error("iArrNum : 0 - TextData_LevelLimitInfo : {}", row.Text());
        Dic_Resources.Add(row[Window].Int(), row[Level].Int());
    });
}

bool TextData_LevelLimitInfo::UILevelLimitCheck(int UICon) const {
    const int* level = Dic_Resources.Find(UICon);
    const Ref<PC> own = OwnCharacter();
    // A window without a row isn't held back, nor is any window while there is no own character.
    // With a limit of 30, level 29 gives true and level 30 gives false.
    return level && own && own->level < *level;
}
