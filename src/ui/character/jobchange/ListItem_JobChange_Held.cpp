/*
 * Shows a held tablet, guardian or transform, or what it turns into, together with its stats. The
 * common Init stores the choice and calls Show, which each kind fills in and which uses ShowName
 * and ShowStats for the texts. Tablets build a preview of the new one from the tables, while
 * guardians and transforms share one Show and differ only in the icon that they supply. If the
 * tables lack an entry, Show stops early and the remaining texts stay as they were.
 */
#include "ui/character/jobchange/ListItem_JobChange_Held.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/class_SinSuEff.h"
#include "ui/character/jobchange/JobChangeCon_Held.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/tablets/ListItem_Mapae.h"
#include "ui/growth/tablets/TabletParts.h"

COMPONENT(ListItem_JobChange_Held, Component, FIELDS(_Text_Name, _Text_Stat, _Text_StatValue, Obj_Select),
          ACTIONS(OnClickCheckBox))
COMPONENT(ListItem_JobChange_Mapae, ListItem_JobChange_Held, FIELDS(ListItem_Mapae), ACTIONS())
COMPONENT(ListItem_JobChange_Spirit, ListItem_JobChange_Held, FIELDS(_Text_Count, _SwichingCon), ACTIONS())
COMPONENT(ListItem_JobChange_Sinsu, ListItem_JobChange_Spirit, FIELDS(_SinsuIcon), ACTIONS())
COMPONENT(ListItem_JobChange_Transform, ListItem_JobChange_Spirit, FIELDS(_TransformIcon), ACTIONS())

void ListItem_JobChange_Held::Init(const Ref<JobChangeCon_Lists>& stage,
                                   const std::shared_ptr<HeldJobChangeData>& shown, bool isCurTab) {
    owner = stage;
    data = shown;
    ShowPart(Obj_Select, isCurTab);
    Show(*data);
}
void ListItem_JobChange_Held::OnClickCheckBox() {
    owner->OnClickSelectButton(data);
}
void ListItem_JobChange_Held::ShowName(const std::string& name, int grade) {
    _Text_Name->SetText(name);
    PaintInGrade(_Text_Name, grade);
}
void ListItem_JobChange_Held::ShowStats(const List<std::pair<int, int>>& stats) {
    std::string names, values;
    for (const auto& [stat, value] : stats) {
        // Stat 0 is an empty place. Skipping it in both texts keeps each value on the same line as
        // its name: the stats 5, 0, 7 give two lines in each column.
        if (stat == 0) continue;
        const auto [name, unit] = NameAndUnit(stat);
        names += name + "\n";
        values += StatInColumn(value, unit) + "\n";
    }
    _Text_Stat->SetText(names);
    _Text_StatValue->SetText(values);
}

// --- Tablets

MapaeRef ListItem_JobChange_Mapae::Preview(const HeldJobChangeData& choice) {
    const auto* info = Tablets::RowOf(choice.ChangeIndex);
    const auto* grown = Tablets::GrownRow(choice.ChangeIndex, choice.Step); // null for the first level
    // The first level has no grown row and takes its stats from the basic one. Any higher level
    // needs its own row: at step 3 without one there is no preview, rather than one with the stats
    // of level 1.
    if (!info || (choice.Step > 1 && !grown)) return nullptr;
    const auto tablet = std::make_shared<MapaeData>();
    tablet->iMapae_Index = choice.ChangeIndex;
    tablet->iMapae_Level = choice.Step;
    tablet->iMapae_BonusPercent = choice.Percent;
    const auto& stats = grown ? grown->iMapae_Stat : info->iMapae_Stat;
    const auto& values = grown ? grown->iMapae_StatValue : info->iMapae_StatValue;
    for (int i = 0; i < stats.Count(); ++i) {
        tablet->iMapae_OptionStat[i] = stats[i];
        // The tables hold the values without the bonus, so the percentage is worked in here.
        tablet->iMapae_OptionStatValue[i] = MapaeInfo::Raised(values[i], choice.Percent);
    }
    // The counts belong to the new tablet, so they are filled in only if the player already holds
    // one of that kind.
    if (const MapaeRef present = Tablets::Held(choice.ChangeIndex)) {
        tablet->iMapae_Cnt = present->iMapae_Cnt;
        tablet->iMapae_RegistCnt = present->iMapae_RegistCnt;
    }
    return tablet;
}

void ListItem_JobChange_Mapae::Show(const HeldJobChangeData& choice) {
    // Before the change the real tablet is shown with the values it has, afterwards one made up by
    // Preview. Count and level come from the choice in both cases.
    const MapaeRef tablet = choice.changeConfirmed ? Preview(choice) : Tablets::Held(choice.Index);
    if (!tablet) return;
    ListItem_Mapae->SetMapaeIcon(*tablet, choice.Count);
    ListItem_Mapae->SetMapaeLevel(choice.Step);
    const auto* info = Tablets::RowOf(tablet->iMapae_Index);
    if (!info) return;
    List<std::pair<int, int>> stats;
    for (int i = 0; i < tablet->iMapae_OptionStat.Count(); ++i)
        stats.Add({tablet->iMapae_OptionStat[i], tablet->iMapae_OptionStatValue[i]});
    ShowStats(stats);
    const auto* before = choice.changeConfirmed ? Tablets::RowOf(choice.Index) : nullptr;
    // The colour follows the rank of the tablet shown, also for the former name in front of it.
    ShowName((before ? before->strMapae_Name + Becomes : "") + info->strMapae_Name, info->iMapae_Rank);
}

// --- Guardians and transforms

SpiritIcon& ListItem_JobChange_Sinsu::Icon() const {
    // Through this icon the shared Show also reaches the list in which it looks up the spirit, so
    // each kind must return its own.
    return *_SinsuIcon;
}
SpiritIcon& ListItem_JobChange_Transform::Icon() const {
    return *_TransformIcon;
}

void ListItem_JobChange_Spirit::Show(const HeldJobChangeData& choice) {
    const bool isChanged = choice.changeConfirmed;
    const int index = isChanged ? choice.ChangeIndex : choice.Index;
    const Spirits& all = Icon().All;
    const std::optional<HeldSpirit> held = all.Held(index);
    // After the change the count is that of the new spirit, which the player may not have yet;
    // then it is 0. Before, it is the count stored in the choice.
    const int count = isChanged ? (held ? held->Count : 0) : choice.Count;
    const std::optional<Spirit> info = all.Find(index);
    const int spare = Limits::SparePieces(count);
    // The text is emptied when there are no spare pieces, since the row may still hold the number
    // of an earlier entry.
    _Text_Count->SetText(spare > 0 ? CountInCorner(spare, CornerOf::Piece) : "");
    ShowPart(_SwichingCon, isChanged && held);
    Icon().SetIcon(index);
    // The new spirit is drawn with the step of the choice, so the picture shows the same awakening
    // before and after.
    Icon().SetAwakenImage(choice.Step);
    if (!info) return;
    List<std::pair<int, int>> stats;
    for (const class_SinSuEff& effect : info->Effects) stats.Add({effect.iStat, static_cast<int>(effect.iVer)});
    ShowStats(stats);
    // Only a changed row looks up the former spirit. If it isn't found, the new name stands alone.
    const std::optional<Spirit> before = isChanged ? all.Find(choice.Index) : std::nullopt;
    ShowName((before ? before->Name + Becomes : "") + info->Name, info->Grade);
}
