/*
 * Loads which quest or level brings each part of the screen, and HasCome compares that with the
 * player's current quest and level.
 */
#include "tables/TextData_ScreenParts.h"

#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "protocol/ScreenParts.h"
#include "tables/TableReader.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

TextData_ScreenParts& TextData_ScreenParts::Table() {
    static auto& parts = *new TextData_ScreenParts; // never destroyed, like the tables of TextDataHolder
    return parts;
}
static const TableResource screenParts("Harvolen_ScreenParts", TextData_ScreenParts::Table,
                                       &TextData_ScreenParts::ReadTextData);

bool TextData_ScreenParts::ReadTextData(std::string_view text) {
    Dic_Parts.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Quest = 1 };
        Part part;
        row.Read(Quest, part.quest, part.level, part.title);
        // A title of 0 in the table means none, and becomes the empty string that Part uses for
        // it.
        if (part.title == "0") part.title.clear();
        Dic_Parts.Set(std::string(row[0].Text()), part);
    });
}

const TextData_ScreenParts::Part* TextData_ScreenParts::Find(const std::string& name) const {
    return Dic_Parts.Find(name);
}

bool TextData_ScreenParts::HasCome(const std::string& name) {
    const Part* part = Table().Find(name);
    const Ref<PC> own = OwnCharacter();
    const int story = Game().mainQuest ? Game().mainQuest->iQuestIndex : 0;
    // Without an own character the answer is false, even for parts that have no row. The tests of
    // own and part also have to come before their members are read.
    return own && (!part || HasScreenPart({story, own->level}, {part->quest, part->level}));
}
