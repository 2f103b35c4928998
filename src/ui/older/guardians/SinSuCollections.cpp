/*
 * Draws collections of guardians in two panels: those of a grade, together with what the attained
 * ones give, and those that a certain guardian belongs to. Both pick their entries from the same
 * table, get list items from ShowRows and have ListItem_SinSuSuJib::SetListItem fill them. Whether
 * a row looks complete follows from the guardians that are held, whereas the totals follow from
 * the game's list of attained collections.
 */
#include "ui/older/guardians/SinSuCollections.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SpiritSets.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/ItemIconSimpleExplain.h"

COMPONENT(SinSuSuJibCon, Component, FIELDS(SinSuIcon, Image_InActive), ACTIONS(ClickSinSu))
COMPONENT(ListItem_SinSuSuJib, Component, FIELDS(Image_Complete, Image_Badge, Text_Name, SinSuSuJibCon), ACTIONS())
COMPONENT(SinSuSuJibContainer, Component,
          FIELDS(ListItem_SinSuSuJib, ScrollRect_SinSuSuJib, Text_SuJibEff, Text_Achive, Image_AchiveBar), ACTIONS())
COMPONENT(OwnSinSuSuJibCon, Component, FIELDS(Text_Title, ListItem_SinSuSuJib, ScrollRect_OwnSinSuSuJib),
          ACTIONS(Close))

namespace {
const Dictionary<int, SpiritSet*>& Collections() {
    return TextDataHolder::GetTextData_SinSuCollectionInfo().Rows;
}
// Call it after the rows are filled: their heights depend on their members, so the content has to
// be laid out again.
void ToTop(const Ref<ScrollView>& list) {
    list->SetVerticalPosition(1);
    list->Content->RebuildNow();
}
} // namespace

void SinSuSuJibCon::ClickSinSu() {
    if (const auto& names = Game().PlayUIManager_->ItemIconSimpleExplain_) names->ClickItemIcon(SinSuIcon);
}

// The result covers just the members that have a cell and that Spirits knows; one of them that
// isn't held makes it false. With no such member it stays true.
bool ListItem_SinSuSuJib::SetListItem(const SpiritSet& info) {
    constexpr int InOneLine = 4;
    constexpr float Width = 1136, OneLine = 100, TwoLines = 190;
    // Four members fit in one line, so the row is 100 high; a fifth makes it 190.
    GetComponent<LayoutElement>()->SetPreferred({Width, info.Members.Count() > InOneLine ? TwoLines : OneLine});
    List<std::string> gives;
    for (const auto& [stat, value] : info.Stats) gives.Add(TextData_ItemInfo::GetStatData(stat, value));
    Text_Name->SetText(InGradeColor(info.Grade, info.Name) + "\n" + ListText(gives));
    // Rows are used again for other collections. All cells are hidden first, because the loop
    // passes over unknown guardians and leaves their cells as they are.
    for (const auto& cell : SinSuSuJibCon) ShowPart(cell, false);
    bool isComplete = true;
    for (int i = 0; i < info.Members.Count() && SinSuSuJibCon.Has(i); ++i) {
        const int guardian = info.Members[i];
        if (!Spirits::Guardians().Find(guardian)) continue;
        const bool isHeld = Spirits::Guardians().Held(guardian).has_value();
        ::SinSuSuJibCon& cell = *SinSuSuJibCon[i];
        cell.Object().SetActive(true);
        cell.SinSuIcon->SetIcon(guardian);
        ShowPart(cell.Image_InActive, !isHeld);
        isComplete &= isHeld;
    }
    // Clears the badge of an earlier collection. SinSuSuJibContainer::Open may show it again after
    // this call, so the order matters.
    ShowPart(Image_Badge, false);
    ShowPart(Image_Complete, isComplete);
    return isComplete;
}

// --- The collections of a grade

void SinSuSuJibContainer::Open(SinSuClass sinSuClass) {
    List<const SpiritSet*> shown;
    for (const auto& [index, row] : Collections())
        if (sinSuClass == SinSuClass::All || SinSuUIContainer::ClassOf(row->Grade) == sinSuClass) shown.Add(row);
    const Ref<BadgeManager> badges = OlderBadges();
    ShowRows(ListItem_SinSuSuJib, shown.Count(), [&](int i, ::ListItem_SinSuSuJib& row) {
        // A badge needs both a complete row and its index in the list of BadgeManager, which may
        // be missing.
        if (row.SetListItem(*shown[i]))
            ShowPart(row.Image_Badge, badges && badges->list_Badge_SinSuCollectionID.Contains(shown[i]->Index));
    });
    ToTop(ScrollRect_SinSuSuJib);
    // The totals don't depend on sinSuClass: they cover attained collections of all grades.
    SetSinSuSuJibEff();
}

// Adds up the effects by stat. Two attained collections that give 5 and 3 of the same stat make
// one line with 8. The sums are cleared first, or each opening would add to the last. An index
// without a row in the table adds nothing.
void SinSuSuJibContainer::SetSinSuSuJibEff() {
    dic_SuJibEff.Clear();
    const List<int>& attained = Game().listSinSu_SuJibAttain;
    for (int index : attained)
        if (const SpiritSet* row = Collections().Get(index))
            for (const auto& [stat, value] : row->Stats) dic_SuJibEff.Ensure(stat) += value;
    std::string effects;
    for (const auto& [stat, value] : dic_SuJibEff) effects += TextData_ItemInfo::GetStatData(stat, value) + "\n";
    Text_SuJibEff->SetText(effects);
    // The bar compares with the whole table, not with the rows that are listed.
    ShowCollected(Image_AchiveBar, Text_Achive, attained.Count(), Collections().Count());
}

// --- The collections that one guardian belongs to

void OwnSinSuSuJibCon::Open(int id) {
    const auto spirit = Spirits::Guardians().Find(id);
    // An unknown guardian closes the panel, so no list of an earlier one stays in view.
    if (!spirit) return Close();
    Text_Title->SetText(SinSuUIContainer::NameOf(*spirit) + " " + Words("UI.SINSU.SUJIB_LIST.TITLE"));
    List<const SpiritSet*> shown;
    for (const auto& [index, row] : Collections())
        if (row->Members.Contains(id)) shown.Add(row);
    // The result of SetListItem isn't needed here, as this panel shows no badges.
    ShowRows(ListItem_SinSuSuJib, shown.Count(),
             [&](int i, ::ListItem_SinSuSuJib& row) { row.SetListItem(*shown[i]); });
    ToTop(ScrollRect_OwnSinSuSuJib);
}
