/*
 * Shows how far each tablet's collection has come, and adds up the stats that all reached steps
 * give. The page walks the player's collected counts, sums them into dic_AllEff and writes that
 * sum as two columns. Its list holds only tablet numbers in list_collection: AddGradeList fills
 * it, and SetEachCollectionList later turns a place in it into a filled row. The row colours its
 * steps and diamonds by comparing the count with the conditions in the table.
 */
#include "ui/growth/tablets/MapaeCollectionCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/framework/widgets/UIMultiScrollRectClass.h"
#include "ui/growth/tablets/TabletParts.h"

COMPONENT(MapaeCollectionCon, Component, FIELDS(Text_AllEffect, Text_AllEffectValue, infiniteScroll_Collect), ACTIONS())
COMPONENT(ListItem_MapaeCollection, ListItem,
          FIELDS(Image_Icon, Image_Rank, Image_RankEff, Obj_Complete, Obj_NotOwned, Text_Name, Text_Progress,
                 Slider_Progress, List_DiamondsImage, List_ConditionsText, List_EffectsText, ScrollView_Effects),
          ACTIONS())

static const _TextData_MapaeCollectionInfo* CollectionOf(int index) {
    return TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionInfo.Get(index);
}

void MapaeCollectionCon::Open() {
    Object().SetActive(true);
    SetAllEffect();
    infiniteScroll_Collect->RefreshListItem(true); // a tablet may have been collected meanwhile
}

// --- What all give together

void MapaeCollectionCon::SetAllEffect() {
    // The sum is built from nothing each time. Without this, opening the page twice would double
    // every stat.
    dic_AllEff.Clear();
    for (const auto& [index, count] : Game().dicMapae_CollectionData)
        if (count != 0) CollectEffects(index, count);
    SetText();
}
void MapaeCollectionCon::CollectEffects(int index, int count) {
    const auto* row = CollectionOf(index);
    if (!row) return Log::Error("문서에 없는 마패 수집 인덱스 :{}", index);
    for (int step = 0; step < row->iMapaeCollection_Condition.Count(); ++step) {
        // Conditions have to rise from step to step, since the first one that isn't reached ends
        // the sum. With conditions 1, 5 and 10, a count of 7 adds steps 0 and 1 and stops at step
        // 2.
        if (count < row->iMapaeCollection_Condition[step]) return;
        const auto& stats = row->iMapaeCollection_Ability[step];
        // Stats and values are matched by their place within the step. A stat number of 0 is
        // passed over, and a stat given by several tablets or steps adds up in one entry.
        for (int i = 0; i < stats.Count(); ++i)
            if (stats[i] != 0) dic_AllEff.Ensure(stats[i]) += row->iMapaeCollection_AbilityValue[step][i];
    }
}
void MapaeCollectionCon::SetText() {
    std::string names, values;
    // Each stat adds one line to both texts, so a name and its value stay level in the two labels.
    for (const auto& [stat, value] : TextData_ItemInfo::GetSortCritical(dic_AllEff)) {
        const auto [name, unit] = NameAndUnit(stat);
        names += name + "\n";
        values += StatAmount(value, unit) + "\n";
    }
    WriteText(Text_AllEffect, names);
    WriteText(Text_AllEffectValue, values);
}

// --- The list

void MapaeCollectionCon::AddGradeList(std::optional<int> rank) {
    const auto& grades = TextDataHolder::GetTextData_MapaeCollectionInfo().m_dicTextData_MapaeCollectionGradeInfo;
    list_collection.Clear();
    // The cash rank isn't asked for here, unlike in the list of looks.
    for (int each : Tablets::RanksOf(rank, false)) list_collection.AddRange(grades.Get(each));
    infiniteScroll_Collect->Type = ToInt(Enum_MapaeMainTab::Collect);
    infiniteScroll_Collect->RefillInPlace(list_collection.Count());
}
void MapaeCollectionCon::SetEachCollectionList(const Ref<ListItem_MapaeCollection>& listItem, int index) {
    // A place outside the list, or a tablet without a row in the table, leaves the list item as it
    // was.
    const auto* row = list_collection.Has(index) ? CollectionOf(list_collection[index]) : nullptr;
    if (row) listItem->SetCollectionInfo(*row, Game().dicMapae_CollectionData.Get(list_collection[index]));
}

void ListItem_MapaeCollection::ShowStep(const _TextData_MapaeCollectionInfo& data, int step, const Color& color) {
    List_ConditionsText[step]->SetText(GameMain::GetTranslationFile(
        "UI.MAPAE.COLLECTION.COUNT", "<NUM>", PiecesInText(data.iMapaeCollection_Condition[step])));
    List<std::string> effects;
    const auto& stats = data.iMapaeCollection_Ability[step];
    // Each stat becomes a line of its own, with its value put in place of the "#" in the
    // translated text.
    for (int i = 0; i < stats.Count(); ++i)
        effects.Add(ReplaceAll(GameNames::GetItem_Option_Translate(stats[i]), "#",
                               StatInColumn(data.iMapaeCollection_AbilityValue[step][i])));
    List_EffectsText[step]->SetText(Join(effects, "\n"));
    List_ConditionsText[step]->SetColor(color);
    List_EffectsText[step]->SetColor(color);
}

void ListItem_MapaeCollection::ShowProgress(int count, int last) {
    const bool isOwned = count >= 1;
    // The text stops at the goal: 12 copies for a goal of 10 read as 10 of 10. The bar below gets
    // the full count.
    Text_Progress->SetText(GoalCountText(std::min(count, last), last, OutOf::Wide));
    ShowPart(Obj_NotOwned, !isOwned);
    // Having a copy is required as well, so a goal of 0 isn't shown as complete to a player who
    // has none.
    ShowPart(Obj_Complete, isOwned && count >= last);
    if (Slider_Progress) ShowGoalBar(Slider_Progress, count, last);
}
void ListItem_MapaeCollection::SetCollectionInfo(const _TextData_MapaeCollectionInfo& data, int count) {
    // A row can be filled again for another tablet, so its effects are scrolled back to the start.
    if (ScrollView_Effects) ScrollView_Effects->SetHorizontalPosition(0);
    const int tablet = data.iMapaeCollection_NeedMapaeIndex;
    if (!Tablets::RowOf(tablet)) return;
    Tablets::ShowPicture({Image_Rank, Image_RankEff, Image_Icon}, tablet, 1);
    Text_Name->SetText(data.strMapaeCollection_Name);
    PaintInGrade(Text_Name, data.iMapaeCollection_Rank);

    const auto& conditions = data.iMapaeCollection_Condition;
    const auto inColour = [](bool isReached) {
        return TextColours::GetColorByHexadecimal(TextColours::OfReached(isReached, TextColours::EffectsOf::Tablets));
    };
    // At least one copy is needed even where the table's condition is 0, so a tablet that was
    // never collected has no step in the colour of reached ones.
    const auto colourOf = [&](int step) { return inColour(count >= std::max(conditions[step], 1)); };
    // Takes the shortest of the three lists, so a table with more steps than the row has labels
    // doesn't run past them.
    const int steps = std::min({conditions.Count(), List_ConditionsText.Count(), List_EffectsText.Count()});
    for (int step = 0; step < steps; ++step) ShowStep(data, step, colourOf(step));
    // The last condition is the goal of the whole collection, so the table must give at least one.
    ShowProgress(count, conditions[conditions.Count() - 1]);
    // The first diamond shines once the player has the tablet at all, the others for the steps of the collection.
    const Color notOwned = TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(enum_TextColor::Gray));
    // Diamond i stands for step i - 1, as the first one has no step: three steps use four
    // diamonds. With conditions 1, 5 and 10 and a count of 5, the first three have the reached
    // colour and the fourth doesn't.
    for (int i = 0; i < std::min(List_DiamondsImage.Count(), steps + 1); ++i)
        List_DiamondsImage[i]->SetColor(count < 1 ? notOwned : i == 0 ? inColour(true) : colourOf(i - 1));
}
