/*
 * Loads the entries of the item book and the rewards for filling it, and adds up what the
 * registered entries give. The table supplies dic_ItemDogam, while dic_AttainDogam holds the
 * player's state. DogamAbilitys joins the two into the totals by item and by stat, so it needs
 * both to be filled first.
 */
#include "game/GameMain.h"
#include "game/Localization.h"
#include "tables/TableReader.h"
#include "tables/books/TextData_DogamInfo_Reward.h"
#include "tables/books/TextData_ItemDogam.h"

TextData_ItemDogam& TextDataHolder::GetTextData_ItemDogam() {
    return Held<TextData_ItemDogam>();
}
static const TableResource itemDogam("Harvolen_ItemDogam", TextDataHolder::GetTextData_ItemDogam,
                                     &TextData_ItemDogam::ReadTextData);

// The assignment of a fresh object empties the player's part along with the table. After another
// reading, dic_AttainDogam has to be filled again and DogamAbilitys called.
bool TextData_ItemDogam::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Stat = 4 };
        auto* entry = NewRow<_TextData_ItemDogam>();
        row.Read(0, entry->iIndex, entry->iType, entry->iItemIndex);
        entry->strItemName = Localization::NameOfRow(fmt::format("ItemDogam.Name.{}", row.Id()),
                                                     fmt::format("ItemInfo.ItemName.{}", entry->iItemIndex));
        // Column 3 is passed over: the first read ends with column 2, and this one starts at 4.
        row.Read(Stat, entry->iAbility, entry->iStat, entry->iGroupCnt, entry->iBit);
        dic_ItemDogam.Add(row.Id(), entry);
    });
}

void TextData_ItemDogam::DogamAbilitys() {
    dic_AttainItemDogam.Clear();
    dic_DogamAbilitys.Clear();
    for (const auto& [index, isRegistered] : dic_AttainDogam) {
        // A registered number that has no row in the table adds nothing.
        const _TextData_ItemDogam* entry = dic_ItemDogam.Get(index);
        if (!entry) continue;
        // An item not met yet counts as true, so that its first entry alone decides. If item 7 has
        // two entries and only one is registered, true and false give false, in either order.
        const bool isInOthersToo = dic_AttainItemDogam.Get(entry->iItemIndex, true);
        dic_AttainItemDogam.Set(entry->iItemIndex, isRegistered && isInOthersToo);
        if (isRegistered) dic_DogamAbilitys.Ensure(entry->iAbility) += entry->iStat;
    }
    if (!dic_DogamAbilitys.Empty()) Game().AllBuffCheck();
}

// --- Rewards

TextData_DogamInfo_Reward& TextData_DogamInfo_Reward::Table() {
    // Made with new and never deleted, so the table is still there while other static objects are
    // destroyed at exit.
    static auto& table = *new TextData_DogamInfo_Reward;
    return table;
}
static const TableResource itemBookRewards("Harvolen_DogamInfo_Reward", TextData_DogamInfo_Reward::Table,
                                           &TextData_DogamInfo_Reward::ReadTextData);

bool TextData_DogamInfo_Reward::ReadTextData(std::string_view text) {
    m_dicTextData_DogamInfo_Reward.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Entries = 1 };
        auto* reward = NewRow<_TextData_DogamInfo_Reward>();
        row.Read(Entries, reward->list_Dogam_Achive, reward->list_Dogam_RewardItem, reward->list_Dogam_RewardCnt);
        m_dicTextData_DogamInfo_Reward.Add(row.Id(), reward);
    });
}
