// Changes the own player's skills, missions and finds in this client only; the server isn't asked. Attempts to enhance
// something are real.
#include "tools/debug/DeveloperTests.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeCon_Element.h"
#include "ui/enhancement/UpgradeCon_Reforge.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/quests/MissionList.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/settings/SaveModeItems.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "ui/skills/UICon_Mugong_New.h"

// --- Skills. The first number is the skill, the second its level

static void AddSkill(TestPage& page) {
    if (!TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(page.Number(0))) return page.Tell("무공 ?");
    SP_Skill_Learn learned;
    learned.iSkillID = page.Number(0);
    Game().networkProcess->ReceiveSkillLearn(learned);
}
static void ChgSkillLevel(TestPage& page) {
    const std::shared_ptr<SkillData> held = HeldSkills::Find(page.Number(0));
    if (!held) return AddSkill(page);
    held->iSkillLevel = page.Number(1);
    News::Tell(Refresh::SkillList);
}
// Raises the skill that the window of skills shows, with the first stone or book that would do.
static void RaiseWithMaterial() {
    const auto window = Opened<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New);
    if (!window) return;
    MugongCon_SkillInfo_New& shown = *window->_MugongCon_SkillInfo;
    const auto check = shown.Check_CanUprageSkill(shown._iSelectedSkillIndex, true);
    if (check.Item != 0) shown.Confirm_Click_Upgrade(true, check.Item);
}

// --- Missions, in the open window

static void Test_Clear() {
    for (const enum_UICon kind : {enum_UICon::UICon_Mission, enum_UICon::UICon_Quest})
        if (const auto window = Opened<UICon>(kind))
            for (const auto& list : window->Object().GetComponentsInChildren<MissionList>()) list->Test_Clear();
}
static void MissionTest(TestPage& page) {
    UICon_Quest::MissionTest(page.Number(0));
}

// --- Others

// Plays the next attempt with the chosen item on the full screen, for elements and reforging.
static void TryOnStage() {
    const auto window = Opened<UICon_Upgrade>(enum_UICon::UICon_Upgrade);
    if (!window) return;
    for (const Ref<UpgradeCon_Stone>& panel :
         std::initializer_list<Ref<UpgradeCon_Stone>>{window->_UpgradeCon_Element, window->_UpgradeCon_Reforge})
        if (IsShown(panel) && panel->Equipment() && panel->Stone())
            UIManager::instance->ConfirmWin_UpgradeTry(panel, panel->_itemIcon_Equip);
}
// The first number is an item that was found. 0 hides the panel.
static void FindWhileSaving(TestPage& page) {
    const auto& older = Game().PlayUIManager_;
    const Ref<Panel_BG_SaveMode> panel = older ? older->Panel_BG_SaveMode_ : nullptr;
    if (!panel) return;
    if (!IsShown(panel)) panel->SaveModeStart();
    ShowPart(panel, page.Number(0) != 0);
    panel->GetItem(page.Number(0), false);
}

static const DeveloperTests player("PlayerTests", {{"무공 배우기", AddSkill},
                                                   {"무공 레벨", ChgSkillLevel},
                                                   {"무공 돌파", RaiseWithMaterial},
                                                   {"임무 목록 비우기", Test_Clear},
                                                   {"임무 점", MissionTest},
                                                   {"속성·재련 두드리기", TryOnStage},
                                                   {"절전 중 얻은 물건", FindWhileSaving}});
