/*
 * Reads the item table and turns its rows into names, descriptions and answers about single items.
 * For each row, the reader takes the texts first, then the class fields, the stats and the rules
 * of use; finally it files the item by index and lets Sort note the stones and charms for
 * enhancing. This order matters, since later steps use the index and the kind that earlier ones
 * have set. Names are translated while reading, so the texts must be there before this table. The
 * methods of a row combine its fields with other tables when they are called.
 */
#include "tables/items/TextData_ItemInfo.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/ItemWeight.h"
#include "tables/TableReader.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/items/TextData_EnchantAddInfo.h"
#include "tables/items/TextData_SpecialItemCreationInfo.h"

const TextData_ItemInfo& Items() {
    return TextDataHolder::GetTextData_ItemInfo();
}
// Covers both an empty pointer and an index that the table lacks, so callers need a single check
// for null.
const _TextData_ItemInfo_New* ItemRowOf(const std::shared_ptr<ItemLiveData_New>& item) {
    return item ? Items().Find(item->index) : nullptr;
}

TextData_ItemInfo& TextDataHolder::GetTextData_ItemInfo() {
    return Held<TextData_ItemInfo>();
}
static const TableResource itemInfo("Harvolen_ItemInfo", TextDataHolder::GetTextData_ItemInfo,
                                    &TextData_ItemInfo::ReadTextData);

namespace {
void ReadTexts(const TableRow& row, _TextData_ItemInfo_New& item) {
    enum Column { Explanation = 2 };
    const auto own = [&](const char* key) {
        return Localization::Translate(fmt::format("TextData.ItemInfo.{}.{}", key, row.Id()));
    };
    item.strItem_Name = own("ItemName");
    // The cell only tells whether there is a description, "0" meaning none; the words themselves
    // come from the texts, by the item's index.
    if (row[Explanation].Text() != "0") item.strItem_Explain = own("Explain");
    if (const std::string* deed = Localization::Find(fmt::format("TextData.ItemInfo.Deed.{}", row.Id())))
        item.strItem_Deed = *deed;
}
// The stats, each with its values for all enhancements.
void ReadStats(const TableRow& row, _TextData_ItemInfo_New& item) {
    // Eight pairs of stat and values, from columns 14-15 to 28-29; End is the first column behind
    // them.
    enum Column { First = 14, End = 30 };
    for (int column = First; column < End; column += 2) {
        const int stat = row[column].Int();
        // A 0 marks an unused pair. The loop goes on, as pairs behind it may be in use.
        if (stat == 0) continue;
        // Only the first pair counts: if it is unused, iFirstStat stays -1 even when later pairs
        // have stats.
        if (column == First) item.iFirstStat = stat;
        // A stat is the key of its values, so a second list for it would have no place.
        if (item.dicItem_Stats.Contains(stat))
            throw std::invalid_argument(fmt::format("_TextData_ItemInfo 옵션 중복{} / {}", item.iItem_Index, stat));
        item.dicItem_Stats.Add(stat, row[column + 1].To<List<int>>());
    }
}
void ReadUse(const TableRow& row, _TextData_ItemInfo_New& item) {
    // The long Read fills columns 30 to 47. Columns 49 and 52 are passed over.
    enum Column { Stack = 30, Options = 48, Points = 50, CraftTab, Scraps = 53 };
    row.Read(Stack, item.iItem_OverlapMaxCnt, item.iItem_Weight, item.iItem_ReuseTime, item.iItem_ShareReuseTime,
             item.iItem_DurationTime, item.iItem_UsageType, item.iItem_UsageTime, item.iItem_SellingType,
             item.iItem_SellingPrice, item.iItem_DealType, item.iItem_SetInfoID, item.iItem_AutoQuickSlot,
             item.iItem_GetType, item.iItem_Broadcast, item.iItem_UseLog, item.iItem_UseSuJib, item.iItem_SafeUpgrade,
             item.iOverLabGroupNum);
    // Replaces the weight from the table by what WeightOfOne makes of it. This needs the kind of
    // the item, so the class fields must be read before this function runs.
    item.iItem_Weight = WeightOfOne(item.iItem_DetailType, item.iItem_Weight);
    // A cell that isn't a number counts as 0: no option is set.
    item._i32Client_ETCOption = ParseNumberOr(row[Options].Text(), 0);
    int place = 0;
    // The place in the list is the enhancement: the third number is the worth at +2.
    for (Cell point : row[Points].Split()) item.dicItem_Point.Add(place++, point.Int());
    item._iMakeMainTab = row[CraftTab].Split()[0].Int();
    item._iMakeSubTab = row[CraftTab].Split()[1].Int();
    row.Read(Scraps, item._iCanScraps);
}
} // namespace

bool TextData_ItemInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The eleven fields from here reach column 13, just before the stats.
        constexpr int Class = 3;
        auto* item = NewRow<Row>();
        item->iItem_Index = row.Id();
        ReadTexts(row, *item);
        row.Read(Class, item->iItem_EquipType, item->iItem_EquipLoc, item->iItem_BaseType, item->iItem_DetailType,
                 item->iItem_ItemRank, item->strItem_Sprite, item->strItem_Prefab, item->iItem_Job,
                 item->iItem_UseLimitLevel, item->iItem_RegistLimitLevel, item->iSpecialIndex);
        ReadStats(row, *item);
        ReadUse(row, *item);
        // The first row for an index stays. Leaving before Sort keeps a repeated row out of the
        // lists of stones, too.
        if (m_dicTextData_ItemInfo_New.Contains(item->iItem_Index)) {
            Log::Error("m_dicTextData_ItemInfo_New Error {}", item->iItem_Index);
            return;
        }
        m_dicTextData_ItemInfo_New.Add(item->iItem_Index, item);
        Sort(item);
    });
}

// Expects a complete row that is already filed. For the lucky charm the last row in the table
// wins. The list for rings keeps the order of the table, and that order has a meaning: the first
// entry is the one for rings.
void TextData_ItemInfo::Sort(Row* row) {
    switch (static_cast<ItemDetailType>(row->iItem_DetailType)) {
    case ItemDetailType::EnchantStorn_Whepone:
    case ItemDetailType::EquipDegrade: m_dicTextData_ItemInfoEnchant.Add(row->iItem_Index, row); break;
    case ItemDetailType::EnchantStorn_Lucky: _iEnchantLuckyItemIndex = row->iItem_Index; break;
    case ItemDetailType::EnchantStorn_Ring: List_EnchantCashIndex.Add(row->iItem_Index); break;
    case ItemDetailType::StatChange: m_dicTextData_ItemInfoCreation.Add(row->iItem_Index, row); break;
    default: break;
    }
}

std::string _TextData_ItemInfo_New::GetName(bool bBoundType) const {
    return bBoundType ? strItem_Name + Localization::Translate("UI.ITEMNAME.TAG.BOUND") : strItem_Name;
}
std::string _TextData_ItemInfo_New::GetName(bool bBoundType, int step, AtZero zero) const {
    const std::string name = GetName(bBoundType);
    // The tag for bound items is already part of the name when the step is added. For anything but
    // equipment the step is ignored.
    return IsEquipment() ? PlusText(step, name, zero) : name;
}
std::string _TextData_ItemInfo_New::NameInText(bool isBound, int step) const {
    return GetName(isBound, step);
}
// Joining the parts puts a line break only between them, so an item with just one of the two gets
// no blank line.
std::string _TextData_ItemInfo_New::GetExplain() const {
    List<std::string> lines;
    if (!strItem_Explain.empty()) lines.Add(ReplaceAll(strItem_Explain, "|", "\n"));
    if (!strItem_Deed.empty()) lines.Add(GetDeed());
    return Join(lines, "\n");
}
std::string _TextData_ItemInfo_New::GetDeed() const {
    // The page is looked up at each call. If no page gives this item, the text is returned as it
    // is; otherwise "<PAGE>" becomes the name of that page.
    const auto* monster = TextDataHolder::GetTextData_MonsterDogamInfo().OfPageThatGives(iItem_Index);
    if (!monster) return strItem_Deed;
    return ReplaceAll(strItem_Deed, "<PAGE>",
                      TextData_MonsterDogamInfo::NameOfPage(monster->iMainTab, monster->iSubTab));
}
float _TextData_ItemInfo_New::Pause() const {
    // The cast comes before the division, or 1500 milliseconds would become 1 second instead of
    // 1.5.
    return static_cast<float>(iItem_ReuseTime) / 1000;
}
int _TextData_ItemInfo_New::Get_ETCOption_Value(enum_Item_ETC_Option e_Item_ETC_Option) const {
    // Returns the bit in its place, not 1: option number 3 gives 8 if it is set. Compare the
    // result with 0.
    return _i32Client_ETCOption & ShiftLeft(1, ToInt(e_Item_ETC_Option));
}
bool _TextData_ItemInfo_New::CheckUseAddInfo() const {
    // The two cheap checks come first and spare the lookup for items of other ranks or without a
    // special index.
    return iItem_ItemRank == 0 && iSpecialIndex != 0 &&
           TextDataHolder::Get_TextData_EnchantAddInfo().GetBaseTextData(iSpecialIndex, 0);
}
bool _TextData_ItemInfo_New::CheckUniqueIndexUseSpecialTextData() const {
    return TextDataHolder::GetTextData_SpecialItemCreationInfo().bHasData_WithItemIndex(iItem_Index);
}
int _TextData_ItemInfo_New::GetBaseCusumGrade() const {
    // An item with effects from the special table is shown with rank 1, whatever rank its row has.
    return CheckUniqueIndexUseSpecialTextData() ? 1 : iItem_ItemRank;
}
