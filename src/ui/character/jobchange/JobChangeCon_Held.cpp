/*
 * Finds the tablets, guardians and transforms that the player holds and that have a different
 * counterpart for the target class, and shows them before and after the change. Each Init passes
 * the window to the base class first, because the tests for a choice ask it for the classes; then
 * it makes the tabs and collects the choices. Guardians and transforms share FindChoices and
 * differ in the collection that All returns and in the test whether something belongs to the old
 * class.
 */
#include "ui/character/jobchange/JobChangeCon_Held.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "protocol/ClassMask.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/class_SinSuEff.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/tablets/ListItem_Mapae.h"
#include "ui/growth/tablets/TabletParts.h"

COMPONENT(JobChangeCon_Mapae, JobChangeCon_Lists, FIELDS(), ACTIONS())
COMPONENT(JobChangeCon_Sinsu, JobChangeCon_Lists, FIELDS(), ACTIONS())
COMPONENT(JobChangeCon_Transform, JobChangeCon_Lists, FIELDS(), ACTIONS())

static constexpr int GradeOfShop = 0; // the grade of tablets and transforms from the shop

// Whether one of the options is useful for the old class, but not for the new one.
static bool LosesOption(const UICon_JobChange& window, const List<int>& options) {
    // One such option is enough. An empty list gives false, so something without options isn't
    // offered on this ground.
    return std::any_of(options.begin(), options.end(), [&](int option) { return window.IsChangableMyOption(option); });
}
// Whether there would be any change; otherwise the player would pay for nothing.
static bool TurnsIntoOther(const UICon_JobChange& window, int index, const _TextData_ChangeJob& row) {
    const int counterpart = row.CounterpartFor(window.TargetJob);
    // A counterpart of 0 counts as none. For index 12, a row that names 0 or 12 gives false, and
    // one that names 15 gives true.
    return counterpart != 0 && counterpart != index;
}

// --- Tablets

void JobChangeCon_Mapae::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    MakeGrades("UI.MAPAE.GRADE.All", "UI.MAPAE.GRADE.", "UI.MAPAE.GRADE.Cash", GradeOfShop);
    choices.Clear();
    for (const auto& [index, held] : Game().dicMapae_HoldData) {
        const auto* info = Tablets::RowOf(index);
        const _TextData_ChangeJob* row = TextDataHolder::GetTextData_ChangeJobInfo().m_dicMapae.Get(index);
        // The pointers are tested first, since the tests after them read the rows.
        if (!info || !row || !LosesOption(*owner, {info->iMapae_Stat.begin(), info->iMapae_Stat.end()}) ||
            !TurnsIntoOther(*owner, index, *row))
            continue;
        const auto choice = std::make_shared<HeldJobChangeData>();
        choice->Index = index;
        // Stored now, so that list, summary and request all use the same counterpart.
        choice->ChangeIndex = row->CounterpartFor(owner->TargetJob);
        choice->Count = held->iMapae_Cnt;
        choice->Step = held->iMapae_Level;
        choice->Percent = held->iMapae_BonusPercent;
        choice->Grade = info->iMapae_Rank;
        choice->changeJobInfo = row;
        choices.Add(choice);
    }
    // Puts the highest index first, whatever order the dictionary has: 30 stands before 12.
    choices.Sort([](const auto& a, const auto& b) { return a->Index > b->Index; });
}
void JobChangeCon_Mapae::AddCosts() {
    // Multiplies by the copies held, unlike the other stages here: three copies at a price of 40
    // add 120.
    for (const auto& choice : Chosen()) AddCost(*choice->changeJobInfo, choice->Count);
}
void JobChangeCon_Mapae::ShowInSummary(ListItem_Mapae& row, const HeldJobChangeData& choice, bool isChanged) {
    // The player needn't hold the new tablet, so it is made up from the choice, while the old one
    // is taken from what he holds.
    const MapaeRef tablet = isChanged ? ListItem_JobChange_Mapae::Preview(choice) : Tablets::Held(choice.Index);
    ShowPart(&row.Object(), tablet != nullptr);
    // Without a tablet the row stays hidden, and nothing below may read the null pointer.
    if (!tablet) return;
    row.SetMapaeIcon(*tablet, 0);
    // Both sides show the level that the tablet had when the choice was made.
    row.SetMapaeLevel(choice.Step);
    ShowPart(row.Text_Count, false);
    if (const auto* info = Tablets::RowOf(tablet->iMapae_Index))
        WriteNameBelow(row, InGradeColor(info->iMapae_Rank, info->strMapae_Name));
}

// --- Guardians and transforms

void JobChangeCon_Spirit::FindChoices(const Dictionary<int, _TextData_ChangeJob*>& rows) {
    // All is virtual, so the same steps work on guardians or on transforms; the caller must pass
    // the rows that belong to that collection.
    const Spirits& all = All();
    choices.Clear();
    for (int index : all.AllHeld()) {
        const std::optional<Spirit> info = all.Find(index);
        const _TextData_ChangeJob* row = rows.Get(index);
        // The own look is left out even if the table has a row for it. IsOfOldClass comes last, as
        // it needs the info that was tested before.
        if (!info || !row || index == Spirits::OwnLook || !TurnsIntoOther(*owner, index, *row) || !IsOfOldClass(*info))
            continue;
        // Read without a test, because the index comes from AllHeld.
        const HeldSpirit held = *all.Held(index);
        const auto choice = std::make_shared<HeldJobChangeData>();
        choice->Index = index;
        choice->ChangeIndex = row->CounterpartFor(owner->TargetJob);
        choice->Count = held.Count;
        choice->Step = held.Step;
        choice->Grade = info->Grade;
        choice->changeJobInfo = row;
        // If the player already has the counterpart with a higher awakening, nothing is offered, since he would lose by
        // it.
        const std::optional<HeldSpirit> present = all.Held(choice->ChangeIndex);
        // An equal step is still offered: with the counterpart at step 3, a choice at step 3 or 4
        // is added and one at step 2 is not.
        if (!present || present->Step <= choice->Step) choices.Add(choice);
    }
}
// Treats the stat of each effect as an option, so guardians are judged by the same question as
// tablets.
bool JobChangeCon_Spirit::IsOfOldClass(const Spirit& spirit) const {
    List<int> options;
    for (const class_SinSuEff& effect : spirit.Effects) options.Add(effect.iStat);
    return LosesOption(*owner, options);
}
void JobChangeCon_Spirit::ShowInSummary(SpiritRow& row, const HeldJobChangeData& choice, bool isChanged) {
    const int index = isChanged ? choice.ChangeIndex : choice.Index;
    row.Icon().SetIcon(index);
    // The step is the same on both sides, even if the player already holds the counterpart with a
    // lower one.
    row.Icon().SetAwakenImage(choice.Step);
    // Marks only the side after the change, and only if the player already holds the counterpart.
    ShowPart(row.Object().FindBelow("Image_Swiching"), isChanged && All().Held(index));
}

void JobChangeCon_Sinsu::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    MakeGrades("UI.Suho.Grade.Entire", "UI.Suho.Grade.", "UI.Suho.Grade.Event", Spirit::EventGrade);
    // The rows must come from the same kind as All returns, since both are searched with the same
    // index.
    FindChoices(TextDataHolder::GetTextData_ChangeJobInfo().m_dicSinsu);
}
const Spirits& JobChangeCon_Sinsu::All() const {
    return Spirits::Guardians();
}

void JobChangeCon_Transform::Init(const Ref<UICon_JobChange>& newOwner) {
    JobChangeCon::Init(newOwner);
    MakeGrades("UI.Transform.Entire", "UI.Transform.", "UI.Transform.Event", GradeOfShop);
    FindChoices(TextDataHolder::GetTextData_ChangeJobInfo().m_dicTransform);
}
// Transforms from the shop belong to a class, whatever stats they give.
bool JobChangeCon_Transform::IsOfOldClass(const Spirit& spirit) const {
    // A transform from the shop can thus be offered even if it has no stats at all. Those of other
    // grades must have a stat that is lost by the change.
    return spirit.Grade == GradeOfShop ? HasClass(spirit.Jobs, ToInt(owner->MyJob))
                                       : JobChangeCon_Spirit::IsOfOldClass(spirit);
}
const Spirits& JobChangeCon_Transform::All() const {
    return Spirits::Transforms();
}
