// The name of an item, and the texts and colours for its rank, kind and source.
#include "tables/items/TextData_ItemInfo.h"

#include "art/RankLooks.h"
#include "engine/TextTools.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/ClassMask.h"
#include "protocol/GearKinds.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/Items.h"
#include "tables/items/ItemSource.h"

namespace {
// Turns an item's row, or bare codes taken from one, into the words and colours shown to the
// player. Methods that get an item's index look its row up with Find and give an empty text, or -1
// where a number is wanted, when there is none. The others take a rank, job bits or deal bits
// directly and so need no row. Rank colours run through PaletteColour or ItemColour, which differ
// for the last rank alone, so the choice of helper decides what such an item looks like.
constexpr int LastRank = ToInt(enum_ItemRank_Harvolen::Last);
// Ranks count from 0, so the looks must number LastRank + 1. This also makes rankLooks.back() the
// look of the last rank, on which ItemColour relies.
static_assert(rankLooks.size() == size_t{LastRank} + 1);

// The palette of texts has no colour for the last rank, nor for unknown ones: there they are white.
std::string PaletteColour(int rank) {
    return TextColours::Get_enum_TextColor(TextColours::Get_enum_TextColor_Rank(rank));
}
// Where items are shown, the last rank has a colour of its own.
std::string ItemColour(int rank) {
    return rank == LastRank ? rankLooks.back().Text : PaletteColour(rank);
}
// Gives the opening tag alone, such as <color=#3E3E3E>; the text and the closing tag are left to
// the caller.
std::string ColourTag(const std::string& colour) {
    return fmt::format("<color={}>", colour);
}

// With four classes this would be (1 << 4) - 1 = 15, binary 1111.
constexpr int AllJobs = (1 << ClassCount) - 1; // the bits of all classes
// In the older form the first classes have names of their own; null for the others.
const char* OlderNameOf(ItemJob job) {
    switch (job) {
    case ItemJob::SwordsMan: return "TextData_ItemInfo.GetItemJob.1143.30";
    case ItemJob::Archer: return "TextData_ItemInfo.GetItemJob.1148.30";
    case ItemJob::Magician: return "TextData_ItemInfo.GetItemJob.1153.30";
    case ItemJob::Monk: return "TextData_ItemInfo.GetItemJob.1158.30";
    default: return nullptr;
    }
}
// Names come in the order of the class numbers, and bits that belong to no class are passed over.
// A mask without any class gives an empty list, which Join then has to turn into a text.
List<std::string> NamesOfJobs(int jobs, bool inOlderForm) {
    List<std::string> names;
    for (int job = 1; job <= ClassCount; ++job) {
        if (!HasClass(jobs, job)) continue;
        // ItemJob holds bits while the loop counts classes from 1, so the number is turned into
        // its bit before the lookup.
        const char* older = inOlderForm ? OlderNameOf(ItemJob{BitOfClass(job)}) : nullptr;
        names.Add(older ? GameMain::GetAutoTranslate(older) : Words(ClassTexts::Of(job)->Term));
    }
    return names;
}
} // namespace

// The binding and the reinforcement matter for equipment only; for other items both arguments are
// ignored.
std::string TextData_ItemInfo::GetItemName(int _index, bool boundType, int reinforce) const {
    const Row* row = Find(_index);
    if (!row) return {};
    if (!row->IsEquipment()) return row->GetName();
    return row->GetName(boundType, reinforce);
}
std::string TextData_ItemInfo::NameInText(int index) const {
    const Row* row = Find(index);
    return row ? row->NameInText() : "";
}
std::string TextData_ItemInfo::GetItemRank(int _index) const {
    const Row* row = Find(_index);
    if (!row) return {};
    // The kind goes before the rank: consumables and ETC items get a fixed word, whatever
    // iItem_ItemRank says.
    if (row->iItem_EquipType == ToInt(enum_Item_EquipType::Consumable)) return Words("UI.BASIC.EXPEND.ITEM");
    if (row->iItem_EquipType == ToInt(enum_Item_EquipType::ETC)) return Words("UI.BASIC.ETC.ITEM");
    return GetRankText(row->iItem_ItemRank);
}
std::string TextData_ItemInfo::GetItemExplian(int index) const {
    const Row* row = Find(index);
    return row ? row->GetExplain() : "";
}
std::string TextData_ItemInfo::GetColorBaseOnItemRank(int _index) const {
    const Row* row = Find(_index);
    // Goes by the palette, so an item of the last rank does not get the colour here that
    // GetItemHexColorCodes gives it.
    return row ? ColourTag(PaletteColour(row->iItem_ItemRank)) : "";
}

int TextData_ItemInfo::GetItemClassType(int _iIndex) const {
    const Row* row = Find(_iIndex);
    return row ? ToInt(ClassOfItem(ItemDetailType{row->iItem_DetailType})) : -1;
}

// Writes two sources into each line.
std::string TextData_ItemInfo::GetItem_GetType(int _index) const {
    const Row* row = Find(_index);
    std::string text;
    int count = 0;
    for (const auto& [bit, key] : ItemSource::All) {
        if (!row || !(row->iItem_GetType & bit)) continue;
        // The separator is written before an entry, by the number already there: four sources A to
        // D become "A, B", a line break, then "C, D".
        if (count > 0) text += count % 2 ? ", " : "\n";
        text += GameMain::GetAutoTranslate(key);
        ++count;
    }
    return text;
}
std::string TextData_ItemInfo::GetItem_Job(int _index) const {
    const Row* row = Find(_index);
    if (!row) return {};
    // Masking first lets a row with further bits beside those of all classes still count as open
    // to all.
    if ((row->iItem_Job & AllJobs) == AllJobs) return Words("UI.Sujib.List.CheckBox.All");
    return Join(NamesOfJobs(row->iItem_Job, false), " / ");
}
std::string TextData_ItemInfo::GetItemJob(int iJob) {
    // The older value for all jobs counts only when iJob equals it exactly, whereas the newer test
    // allows extra bits.
    if (iJob == Row::AllOlderJobs || (iJob & AllJobs) == AllJobs)
        return GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemJob.1137.26");
    return Join(NamesOfJobs(iJob, true), "/");
}

int TextData_ItemInfo::GetItemIndex(const std::string& strName) const {
    // Callers may write underscores for spaces: "Iron_Sword" finds "Iron Sword". Otherwise the
    // match is exact, and the first row with that name wins.
    std::string name = ReplaceAll(strName, "_", " ");
    for (const auto& [index, row] : m_dicTextData_ItemInfo_New)
        if (row->strItem_Name == name) return index;
    return -1;
}

Color TextData_ItemInfo::GetItemColor(int itemRank) {
    return TextColours::GetColorByHexadecimal(ItemColour(itemRank));
}
std::string TextData_ItemInfo::GetItemHexColorCodes(int itemRank) {
    // Unknown ranks must be caught before ItemColour, which would make them white as GetItemColor
    // does; here they are dark grey.
    const bool isKnown = itemRank >= 0 && itemRank <= LastRank;
    return ColourTag(isKnown ? ItemColour(itemRank) : "#3E3E3E");
}
Color TextData_ItemInfo::GetColorWithRank(int _Rank) {
    return TextColours::GetColorByHexadecimal(PaletteColour(_Rank));
}
std::string TextData_ItemInfo::GetClassBgName(int setClass) {
    const RankLook& look = LookOfRank(setClass);
    // NewsFrame is tested by its first character, so an empty text, not null, means that the look
    // has none and Frame serves instead.
    return *look.NewsFrame ? look.NewsFrame : look.Frame;
}
std::string TextData_ItemInfo::GetBackGround_SpriteString_Rank(int Rank) {
    return LookOfRank(Rank).Frame;
}
std::string TextData_ItemInfo::GetRankText(int Rank) {
    if (Rank < 0 || Rank > LastRank) return Words("UI.BASIC.ITEM");
    // The keys count from 1: rank 0 reads UI.BASIC.GRADE.ITEM_TYPE1.
    return Words(fmt::format("UI.BASIC.GRADE.ITEM_TYPE{}", Rank + 1));
}
std::string TextData_ItemInfo::GetString_DetailType(int itemDetailtype) {
    // The key contains the enumerator's own name, so renaming one in ItemDetailType also needs a
    // new key in the texts.
    return Words("Data.Item.DetailType." + EnumName(static_cast<ItemDetailType>(itemDetailtype)));
}

std::string TextData_ItemInfo::GetItemExchangel(int iDeal) {
    return iDeal & ItemDeal::Trade ? GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemExchangel.1220.23")
                                   : GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemExchangel.1222.23");
}
std::string TextData_ItemInfo::GetItemSell(int iDeal, int price) {
    // The price is used only if the Sell bit is set.
    return iDeal & ItemDeal::Sell ? MoneyText(price, enum_CostType::Coin) +
                                        GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemSell.1230.49")
                                  : GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemSell.1232.23");
}
std::string TextData_ItemInfo::GetItemWarehouse(int iDeal) {
    return iDeal & ItemDeal::Store ? GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemWarehouse.1240.23")
                                   : GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemWarehouse.1242.23");
}
std::string TextData_ItemInfo::SellingPriceText(int64_t price) {
    // Zero and negative prices give the same text as GetItemSell gives for an item without the
    // Sell bit.
    return price > 0 ? MoneyText(price, enum_CostType::Coin)
                     : GameMain::GetAutoTranslate("TextData_ItemInfo.GetItemSell.1232.23");
}
