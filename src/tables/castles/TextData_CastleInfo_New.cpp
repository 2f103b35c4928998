/*
 * Fills the table of castles from its text and answers questions about it. A static TableResource
 * ties the table's name to its getter and its reader, and the reader files each row twice, by
 * index and by kind. When the rows are in, it passes the whole object on to the older castle
 * table. Names come from the word texts, and the castle of servers gets its name anew on each
 * call.
 */
#include "tables/castles/TextData_CastleInfo_New.h"

#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "tables/TableReader.h"
#include "tables/castles/TextData_CastleInfo.h"

TextData_CastleInfo_New& TextDataHolder::GetTextData_CastleInfo_New() {
    return Held<TextData_CastleInfo_New>();
}
static const TableResource castleInfo_New("Harvolen_CastleInfo", TextDataHolder::GetTextData_CastleInfo_New,
                                          &TextData_CastleInfo_New::ReadTextData_New);

bool TextData_CastleInfo_New::ReadTextData_New(std::string_view text) {
    *this = {};
    const bool isRead = ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Name = 2 };
        auto* castle = NewRow<Row>();
        castle->iCastle_Index = row.Id();
        // Fills columns 2 to 13 in this order, so the arguments must follow the order of the
        // table. Column 1 is skipped.
        row.Read(Name, castle->strCastle_NameKey, castle->strCastle_Image, castle->strCastle_MiniMap,
                 castle->iCastle_LimitCost, castle->iCastle_MaxCost, castle->iCastle_Type, castle->iCastle_MapIndex,
                 castle->strCastle_FlagImage, castle->iCastle_DungeonIndex, castle->iCastle_DungeonMapIndex,
                 castle->iCastle_WinReward, castle->iCastle_LoseReward);
        // The key is built from the row's number, "TextData.CastleInfo.Name.3" for row 3;
        // strCastle_NameKey plays no part in it.
        castle->strCastle_Name = Words(fmt::format("TextData.CastleInfo.Name.{}", row.Id()));
        m_dicTextData_CastleInfo_New.Add(row.Id(), castle);
        // Needs iCastle_Type, so it must come after row.Read. Both dictionaries point to the same
        // row, and a change through one shows in the other.
        m_dicTextData_CastleTypeInfo_New.Ensure(castle->iCastle_Type).Add(row.Id(), castle);
    });
    // Runs only after both dictionaries are filled, and also when reading failed, so the other
    // table then gets whatever rows were read.
    TextDataHolder::GetTextData_CastleInfo().Take(*this);
    return isRead;
}

int TextData_CastleInfo_New::GetFirstCastleIndex() const {
    for (const auto& [index, castle] : m_dicTextData_CastleInfo_New) return index;
    return 0;
}
int TextData_CastleInfo_New::GetFirstWorldIndex() const {
    // Leaves with the first key of this kind; without such castles the loop has nothing to visit
    // and 0 is returned.
    for (const auto& [index, castle] : m_dicTextData_CastleTypeInfo_New.Get(CastleOfServers)) return index;
    return 0;
}
// The kind decides, not the index: the stored strCastle_Name is passed over for the castle of
// servers, because its name depends on the world the client is in now.
std::string _TextData_CastleInfo_New::Name() const {
    return iCastle_Type == CastleOfServers ? TextData_CastleInfo_New::GetWorldCastleName() : strCastle_Name;
}
std::string TextData_CastleInfo_New::GetWorldCastleName() {
    return ReplaceAll(Words("UI.CASTLE_WORLD.NAME"), "<WORLD>", ServerText(Client().GetCurWorld()));
}
