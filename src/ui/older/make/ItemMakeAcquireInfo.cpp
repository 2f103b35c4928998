/*
 * Fills one window with one of three blocks: the sources of an item, or what joining guardians or
 * eight stones of a grade can bring. The opening functions call ShowOnly before they fill
 * anything; it picks the block, the width and the title and hides the chance. ShowChance brings
 * the chance back, so it has to run after ShowOnly. Guardians and stones are first copied into one
 * plain form, so that the same template can choose, order and show both.
 */
#include "ui/older/make/ItemMakeAcquireInfo.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/DrawChances.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/ItemSource.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/Sellers.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/framework/Launch.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UICon.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(ListItem_Acquire, Component, FIELDS(Text_Target, Text_Where), ACTIONS())
COMPONENT(ListItem_ESAcquire, Component, FIELDS(EightStoneIcon, Text_Name), ACTIONS())
COMPONENT(ListItem_SinSuAcquire, Component, FIELDS(SinSuIcon, Text_Name), ACTIONS())
COMPONENT(ItemMakeAcquireInfo, Component,
          FIELDS(WindowCon, Text_Title, Text_Chance, ItemAcquireCon, EightStoneAcquireCon, SinSuAcquireCon, ItemIcon,
                 Text_Name, Text_OtherExplain, ListItem_Acquire, ListItem_ESAcquire, ListItem_SinSuAcquire),
          ACTIONS(Close))

void ItemMakeAcquireInfo::ShowOnly(const Ref<SceneObject>& block, const std::string& title) {
    for (const Ref<SceneObject>& each : {ItemAcquireCon, EightStoneAcquireCon, SinSuAcquireCon})
        ShowPart(each, each == block);
    ShowPart(Text_Chance, false);
    constexpr float Usual = 860, ForManyStones = 1350;
    // The width is set on each call, because the three blocks share the window and would otherwise
    // keep the width of the block before.
    WindowCon->SetWidth(block == EightStoneAcquireCon ? ForManyStones : Usual);
    Text_Title->SetText(title);
}
void ItemMakeAcquireInfo::Close() {
    UICon::GoOutOfView(Object());
}

// --- Where an item comes from

static const _TextData_ItemAcquireInfo* SourcesOf(int item) {
    return TextDataHolder::GetTextData_ItemAcquireInfo().m_dicTextData_ItemAcquireInfo.Get(item);
}
bool ItemMakeAcquireInfo::IsKnown(const _TextData_ItemInfo_New& item) {
    // Hunting alone isn't enough here: Open has no general text for it and tells hunting places
    // only from the item's row among the sources.
    return SourcesOf(item.iItem_Index) || (item.iItem_GetType & ~ItemSource::Hunted) != 0;
}
void ItemMakeAcquireInfo::Open(int idx, const std::string& title) {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(idx);
    if (!item || !IsKnown(*item)) return Close();
    const auto* sources = SourcesOf(idx);
    // An item without a row among the sources gets an empty list, so no places are listed and only
    // the other ways are told.
    const auto places = sources ? sources->list_Item_Acquire : List<_TextData_ItemAcquireInfo::Source>();
    ShowOnly(ItemAcquireCon, UsualText(title, "ItemMakeAcquireInfo.Open.118.31"));
    List<std::string> others;
    const std::pair<int, const char*> ways[] = {{ItemSource::Crafted, "ItemMakeAcquireInfo.Open.136.26"},
                                                {ItemSource::Traded, "ItemMakeAcquireInfo.Open.141.26"},
                                                {ItemSource::InBoxes, "ItemMakeAcquireInfo.Open.147.27"},
                                                {ItemSource::Gathered, "ItemMakeAcquireInfo.Open.153.27"}};
    for (const auto& [bit, name] : ways)
        if ((item->iItem_GetType & bit) != 0) others.Add(Words(name));
    ShowPart(Text_OtherExplain, !others.Empty());
    Text_OtherExplain->SetText(ListText(others) + Words("ItemMakeAcquireInfo.Open.158.27"));
    ItemIcon->SetItemIcon(item->iItem_Index, 0, true);
    Text_Name->SetText(item->GetName());
    ShowRows(ListItem_Acquire, places.Count(), [&](int i, ::ListItem_Acquire& row) {
        row.Text_Target->SetText(places[i].IsHunted ? Words("TextData_ItemInfo.GetItem_GetType.2047.25")
                                                    : Words("TextData_ItemInfo.GetItem_GetType.2067.25"));
        // A hunted source gives its own name, while any other is told by the character who gives
        // the item and his place.
        row.Text_Where->SetText(places[i].IsHunted ? places[i].Name() : GiverWithPlace(places[i].Npc));
    });
}

// --- What joining can bring. The next grade comes first

namespace {
struct Joined {
    int Index, Grade;
    std::string Name;
};
// The two row types keep their icons in different fields, so the caller passes in how to set one.
template <typename Row, typename SetIcon>
void ShowOutcomes(List<Ref<Row>>& rows, const List<Joined>& all, int grade, SetIcon setIcon) {
    List<Joined> possible;
    // Two passes put the next grade before the same one and keep the order of the list within
    // each. For grade 3, outcomes of grade 4 come first, then those of grade 3, and all others are
    // left out.
    for (int wanted : {grade + 1, grade})
        for (const Joined& outcome : all)
            if (outcome.Grade == wanted) possible.Add(outcome);
    ShowRows(rows, possible.Count(), [&](int i, Row& row) {
        setIcon(row, possible[i].Index);
        row.Text_Name->SetText(possible[i].Name);
        PaintInGrade(row.Text_Name, possible[i].Grade);
    });
}
} // namespace

void ItemMakeAcquireInfo::ShowChance(const char* key, int rising) {
    ShowPart(Text_Chance, true);
    // The text takes fractions: a rising of 25 percent becomes 0.25 for <RISES> and 0.75 for
    // <STAYS>.
    const double rises = rising / 100.0;
    Text_Chance->SetText(ChanceInText(ChanceInText(Words(key), "<RISES>", rises), "<STAYS>", 1 - rises));
}

// The chance, in percent, that joining guardians of this grade brings a better one; 0 when it isn't known.
static int ChanceOfBetter(int grade) {
    const int group = GroupOfJoining(GachaType::SUHO, grade);
    const auto* outcomes = TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(group);
    if (!outcomes) return 0;
    int64_t whole = 0, better = 0;
    for (const auto* outcome : *outcomes) {
        const auto made = Spirits::Guardians().Find(outcome->iGacha_RandomIDX);
        // An outcome that isn't a known guardian has no share, neither in the whole nor in the
        // better part, so the result is a percentage of the known ones.
        const int share = made ? outcome->iGacha_Percent : 0;
        whole += share;
        if (made && made->Grade > grade) better += share;
    }
    // With shares of 3000 for the same grade and 1000 for the next, this is 100 * 1000 / 4000 =
    // 25. The division rounds down, so a chance under one percent becomes 0 and counts as not
    // known. The test for better also avoids dividing by a whole of 0.
    return better > 0 ? static_cast<int>(100 * better / whole) : 0;
}
void ItemMakeAcquireInfo::SinSuAcquireOpen(int grade) {
    ShowOnly(SinSuAcquireCon, Words("ItemMakeAcquireInfo.SinSuAcquireOpen.38.27"));
    List<Joined> all;
    for (int index : Spirits::Guardians().All())
        if (const auto guardian = Spirits::Guardians().Find(index)) all.Add({index, guardian->Grade, guardian->Name});
    ShowOutcomes(ListItem_SinSuAcquire, all, grade,
                 [](::ListItem_SinSuAcquire& row, int index) { row.SinSuIcon->SetIcon(index); });
    // Without a known chance, the text stays hidden, as ShowOnly has left it.
    if (const int chance = ChanceOfBetter(grade); chance > 0) ShowChance("UI.GUARDIAN.COMBINE_CHANCE", chance);
}
void ItemMakeAcquireInfo::EightStoneAcquireOpen(int grade) {
    ShowOnly(EightStoneAcquireCon, Words("ItemMakeAcquireInfo.EightStoneAcquireOpen.81.27"));
    // RiseChance takes no grade: one chance serves all eight stones, so there is no table of
    // outcomes to add up as with guardians.
    ShowChance("UI.EIGHTSTONE.COMBINE_CHANCE", TextData_EightStoneInfo::RiseChance());
    List<Joined> all;
    for (const auto& [index, stone] : TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo)
        all.Add({index, stone->iES_Grade, stone->strES_Name});
    ShowOutcomes(ListItem_ESAcquire, all, grade,
                 [](::ListItem_ESAcquire& row, int index) { row.EightStoneIcon->SetIcon(index); });
}
