/*
 * Answers what an item gives when it is scrapped, who sells or drops it, and which items a drop
 * list holds. Scrapping, drop lists and item groups are read from tables of their own. The ways to
 * get an item have no table: they are put together on first use from the goods of shops and the
 * drop lists. A drop can name a group instead of an item, and it is resolved into its members only
 * when somebody asks, so it doesn't matter which of the two tables is read first.
 */
#include "tables/items/TextData_ItemSources.h"

#include "game/Localization.h"
#include "protocol/ScrapYield.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/Sellers.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"

// --- Scrapping

TextData_ItemDisassembleInfo& TextDataHolder::GetTextData_ItemDisassembleInfo() {
    return Held<TextData_ItemDisassembleInfo>();
}
static const TableResource itemDisassembleInfo("Harvolen_ItemDisassemble",
                                               TextDataHolder::GetTextData_ItemDisassembleInfo,
                                               &TextData_ItemDisassembleInfo::ReadTextData);

// Things of one type have their rows by their ScrapKey.
static auto& RowsOf(auto& table, enum_Item_EquipType type) {
    switch (type) {
    case enum_Item_EquipType::Equip: return table.dic_DogamDisAssembleInfo_Equip;
    case enum_Item_EquipType::Consumable: return table.dic_DogamDisAssembleInfo_SkillBook;
    default: return table.dic_DogamDisAssembleInfo_Others;
    }
}
bool TextData_ItemDisassembleInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Gives = 4, End = 22 };
        constexpr int Each = 3; // columns for each thing that it gives
        auto* scrap = NewRow<_TextData_ItemDisassembleInfo>();
        row.Read(0, scrap->_i32Index, scrap->_i32EquipType, scrap->_i32Rank, scrap->_i32ItemIndex);
        // Up to six things, in columns 4 to 21. The check keeps a short row from being read past
        // its end: with 12 columns it takes those at 4 and 7, but not at 10, where the third
        // column would be missing.
        for (int column = Gives; column + Each <= std::min<int>(row.Count(), End); column += Each) {
            int item = row[column].Int(), count = row[column + 1].Int(), chance = row[column + 2].Int();
            // The same item can occur several times with other counts and chances, and each of
            // these is kept.
            if (count > 0 && chance > 0) scrap->ResultDic.Ensure(item).Add({count, chance});
        }
        const enum_Item_EquipType type = scrap->_i32EquipType;
        RowsOf(*this, type).Add(ScrapKey(type, scrap->_i32Rank, scrap->_i32ItemIndex), scrap);
    });
}

// Lays the yields out as one flat list, so an item that the row names twice has two entries. The
// key must be made by ScrapKey just as in ReadTextData. Empty if there is no row for the item.
List<ScrapYield> TextData_ItemDisassembleInfo::YieldOf(const _TextData_ItemInfo_New& item) const {
    const enum_Item_EquipType type{item.iItem_EquipType};
    const auto* row = RowsOf(*this, type).Get(ScrapKey(type, item.iItem_ItemRank, item.iItem_Index));
    if (!row) return {};
    List<ScrapYield> all;
    for (const auto& [given, yields] : row->ResultDic)
        for (const auto& [count, chance] : yields) all.Add({given, count, chance});
    return all;
}

// --- The ways to get an item

TextData_ItemAcquireInfo& TextDataHolder::GetTextData_ItemAcquireInfo() {
    auto& sources = Held<TextData_ItemAcquireInfo>();
    // Built when first asked for, so the tables of shops, drops and characters must have been read
    // by then. While nothing was found, each call tries again; once there is an entry, later
    // changes to those tables no longer show here.
    if (sources.m_dicTextData_ItemAcquireInfo.Empty()) {
        sources.ReadStores();
        sources.ReadDrops();
    }
    return sources;
}
std::string _TextData_ItemAcquireInfo::Source::Name() const {
    return GiverText(Npc);
}
void TextData_ItemAcquireInfo::Add(int item, int npc, bool isHunted) {
    const auto* giver = TextDataHolder::GetTextData_NPCInfo().Find(npc);
    // Leaves before Ensure, so an unknown giver makes no empty entry. It also means that each
    // number in the list has a row, which isSame relies on.
    if (!giver) return;
    // A reference to the pointer in the dictionary, so that the new row assigned below is stored
    // there.
    _TextData_ItemAcquireInfo*& sources = m_dicTextData_ItemAcquireInfo.Ensure(item);
    if (!sources) sources = NewRow<_TextData_ItemAcquireInfo>();
    // Givers count as the same by name, not by number: if monsters 101 and 102 share a name, only
    // the first one added is listed. One that both sells and drops the item has an entry for each.
    const auto isSame = [&](const auto& source) {
        const auto* known = TextDataHolder::GetTextData_NPCInfo().Find(source.Npc);
        return known->GetNPCName() == giver->GetNPCName() && source.IsHunted == isHunted;
    };
    if (!sources->list_Item_Acquire.Find(isSame)) sources->list_Item_Acquire.Add({npc, isHunted});
}
void TextData_ItemAcquireInfo::ReadStores() {
    for (const auto& [index, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
        for (int seller : goods->Sellers()) Add(goods->iNPCShop_ItemIndex, seller, false);
}
// A list has the number of the monster that it was made for. Others that share it (iNPC_DropIndex) aren't named.
void TextData_ItemAcquireInfo::ReadDrops() {
    for (const auto& [monster, drops] : TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo)
        for (const _TextData_DropListInfo* drop : drops)
            for (int item : drop->Items()) Add(item, monster, true);
}
// A single item stands for itself, and a group for all its members. A group that the table doesn't
// have gives an empty list.
List<int> _TextData_DropListInfo::Items() const {
    if (Type != Group) return {iItemIndex};
    List<int> items;
    const auto& groups = TextDataHolder::GetTextData_DropItemGroupInfo().m_dicTextData_DropListGroupInfo;
    if (const auto* members = groups.Find(iItemIndex))
        for (const _TextData_DropItemGroupInfo* member : *members) items.Add(member->iItemIndex);
    return items;
}

// --- Drops

TextData_DropListInfo& TextDataHolder::GetTextData_DropListInfo() {
    return Held<TextData_DropListInfo>();
}
static const TableResource dropListInfo("Harvolen_DropItemInfo", TextDataHolder::GetTextData_DropListInfo,
                                        &TextData_DropListInfo::ReadTextData);

// The section's title is the text with the number of the item or group. Materials have none in the table.
static std::string TitleOfSection(int list, Cell group, Cell item) {
    constexpr int SpecialList = 5003, SpecialItem = 32018; // which is called differently there than in other lists
    const std::string title = "TextData.DropItemInfo.GroupName.";
    // Here the text goes by the number of the list: it ends in 5003 and not in 32018.
    if (list == SpecialList && item.Int() == SpecialItem) return Localization::Translate(title + ToText(SpecialList));
    // The group column only decides whether there is a title. Which one it is depends on the item
    // column.
    return group.Text() == "0" ? "" : Localization::Translate(title + ToText(item.Int()));
}
bool TextData_DropListInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 1, Group, Item };
        auto* drop = NewRow<_TextData_DropListInfo>();
        row.Read(Kind, drop->Type);
        row.Read(Item, drop->iItemIndex);
        drop->GroupName = TitleOfSection(row.Id(), row[Group], row[Item]);
        m_dicTextData_DropListInfo.Ensure(row.Id()).Add(drop);
    });
}

// Collects the items of a list in the order of its drops, with groups resolved. isPart can pick
// out some of the drops; an empty function takes them all. An unknown list gives no items.
List<int> TextData_DropListInfo::ItemsOf(int list,
                                         const std::function<bool(const _TextData_DropListInfo&)>& isPart) const {
    List<int> items;
    const auto* drops = m_dicTextData_DropListInfo.Find(list);
    if (!drops) return items;
    for (const _TextData_DropListInfo* drop : *drops) {
        if (isPart && !isPart(*drop)) continue;
        // Items without a row in the item table are passed over, and one that several drops share
        // is listed once, where it first occurs.
        for (int item : drop->Items())
            if (TextDataHolder::GetTextData_ItemInfo().Find(item) && !items.Contains(item)) items.Add(item);
    }
    return items;
}

TextData_DropItemGroupInfo& TextDataHolder::GetTextData_DropItemGroupInfo() {
    return Held<TextData_DropItemGroupInfo>();
}
static const TableResource dropItemGroupInfo("Harvolen_DropItemGroup", TextDataHolder::GetTextData_DropItemGroupInfo,
                                             &TextData_DropItemGroupInfo::ReadTextData);

bool TextData_DropItemGroupInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Name = 1 };
        auto* member = NewRow<_TextData_DropItemGroupInfo>();
        row.Read(Name, member->strGroupName, member->strItemName, member->iItemIndex);
        // The row's number is that of the group, so it repeats for each member, and the rows
        // gather in one list.
        m_dicTextData_DropListGroupInfo.Ensure(row.Id()).Add(member);
        // An item can be in several groups; this dictionary keeps the first one read.
        if (!m_dicTextData_DropListGroupInfo_To_ItemIdx.Contains(member->iItemIndex))
            m_dicTextData_DropListGroupInfo_To_ItemIdx.Add(member->iItemIndex, member);
    });
}
