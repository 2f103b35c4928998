/*
 * Lists the player's buffs by tab. BuffTab hides every row, then shows those of the chosen tab:
 * tab 0 reads the buffs and talismans applied to the own PC, tab 1 the lasting effects and passive
 * skills kept by the game. Rows for single buffs, talismans and skills are copied from
 * ListItem_Buff_ the first time their key turns up, and are afterwards only hidden and shown. Open
 * and ReSet both work through BuffTab.
 */
#include "ui/skills/BuffListUIContainer.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/SinSuTables.h"
#include "ui/framework/ShowPart.h"
#include "ui/skills/BuffDetailUIContainer.h"
#include "ui/skills/ListItem_Buff.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BuffListUIContainer, Component,
          FIELDS(Image_Tab, ListItem_Buff_, RectTransform, BuffDetailUIContainer_, ListItem_Buff_Dogam,
                 ListItem_Buff_SuJib, ListItem_Buff_MunpaBuff, ListItem_Buff_EightStone, ListItem_Buff_PKRank,
                 ListItem_Buff_Tendency, ListItem_Buff_SinSuSuJib, ListItem_Buff_SinSu, ListItem_Buff_WorldCastle,
                 ListItem_Buff_Relic),
          ACTIONS(Open, Close, BuffTab))

// The first level of a skill that some class can learn; none for others.
static const _TextData_SKillInfo* ClassSkill(int skill) {
    const auto* levels = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo.Find(skill);
    const _TextData_SKillInfo* first = levels ? levels->Get(1) : nullptr;
    // Skills with job 0 count as belonging to no class and are left out, like those that have no
    // level 1 in the table.
    return first && first->iSkill_Job != 0 ? first : nullptr;
}

void BuffListUIContainer::Open() {
    ShowPart(BuffDetailUIContainer_, false);
    BuffTab(0);
}
// Draws the current tab again from fresh data, while Open goes back to tab 0.
void BuffListUIContainer::ReSet() {
    ShowPart(BuffDetailUIContainer_, false);
    BuffTab(curTab);
}

void BuffListUIContainer::BuffTab(int tab) {
    for (const Ref<SceneObject>& mark : Image_Tab) ShowPart(mark, false);
    // The tab is used as an index here, so it must be one that Image_Tab has.
    ShowPart(Image_Tab[tab], true);
    curTab = tab;
    // Rows of all three dictionaries are hidden first, because a kept row may belong to another
    // tab or to a buff that has since ended. Those still wanted are shown again below.
    for (Rows* rows : {&dicListItem_Buff, &dicListItem_BuJeog, &dicListItem_Passive})
        for (const auto& [key, row] : *rows) ShowPart(row, false);
    for (const Ref<SceneObject>& row :
         {ListItem_Buff_Dogam, ListItem_Buff_SuJib, ListItem_Buff_MunpaBuff, ListItem_Buff_EightStone,
          ListItem_Buff_PKRank, ListItem_Buff_Tendency, ListItem_Buff_SinSuSuJib})
        ShowPart(row, false);
    for (const Ref<ListItem_Buff>& row : {ListItem_Buff_SinSu, ListItem_Buff_WorldCastle, ListItem_Buff_Relic})
        ShowPart(row, false);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    // Before the own character exists tab 0 simply stays empty; tab 1 doesn't need it.
    if (tab == 0 && own) {
        for (int buff : own->dicApplyBuff.Keys()) SetBuffListItem(buff);
        for (int talisman : own->dicApplyBuJeog.Keys()) ShowRow(dicListItem_BuJeog, talisman);
    }
    if (tab == 1) ShowLasting();
}

// Each fixed row appears only if its effect is present, except the Tendency row, which is shown
// without a condition.
void BuffListUIContainer::ShowLasting() {
    GameMain& game = Game();
    if (!game.listDogamAttain.Empty()) ShowPart(ListItem_Buff_Dogam, true);
    if (TextDataHolder::GetTextData_SinsuCollect().CheckHasAnyCollectEffect()) ShowPart(ListItem_Buff_SinSuSuJib, true);
    if (game.iworldCastleBuff >= 1) ShowPart(ListItem_Buff_WorldCastle, true);
    if (game.RelicBuffCheck()) ShowPart(ListItem_Buff_Relic, true);
    if (!game.dicMunpaBuff.Empty()) ShowPart(ListItem_Buff_MunpaBuff, true);
    if (game.EightStoneBuffCheck()) ShowPart(ListItem_Buff_EightStone, true);
    ShowPart(ListItem_Buff_Tendency, true);
    SetPassiveSkillListItem();
}

// --- Rows

void BuffListUIContainer::ShowRow(Rows& rows, int key) {
    // One row for each key: a second request shows the existing one instead of making a copy, so
    // opening the list repeatedly doesn't pile up rows.
    if (rows.Contains(key)) return ShowPart(rows[key], true);
    const Ref<SceneObject> made = SceneObject::Copy(&ListItem_Buff_->Object(), RectTransform);
    made->SetLocalScale(Vector3::One);
    rows.Add(key, made->GetComponent<ListItem_Buff>());
}
void BuffListUIContainer::SetBuffListItem(int sid) {
    if (ClassSkill(sid)) ShowRow(dicListItem_Buff, sid); // buffs have the numbers of their skills here
}
void BuffListUIContainer::SetPassiveSkillListItem() {
    constexpr int Passive = 1;
    // Of the held skills, only passive ones that belong to a class get a row.
    for (int skill : Game().holdSkill.Keys())
        if (const _TextData_SKillInfo* row = ClassSkill(skill); row && row->iSkill_Type == Passive)
            ShowRow(dicListItem_Passive, skill);
}
void BuffListUIContainer::RemoveBuffListItem(int sid) {
    if (curTab == 1) ShowPart(dicListItem_Buff.Get(sid), false);
}
void BuffListUIContainer::RemoveBuJeogListItem(int bid) {
    if (curTab == 2) ShowPart(dicListItem_BuJeog.Get(bid), false);
}
