// Opening the older windows.
#include "ui/older/PlayUIManager.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Castles.h"
#include "game/records/Clans.h"
#include "game/records/Quests.h"
#include "map/StepsBetween.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/events/EventTables.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/BackKey.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/make/UICon_Confirm_ItemMaking.h"
#include "ui/older/screen/QuickViewUIContainer.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- By name: a window that isn't there stays closed

static Ref<Component> PartNamed(PlayUIManager& root, std::string_view name) {
    const FieldInfo* field = ClassInfo::Of(root).FindField(name);
    return dynamic_cast<Component*>(field && field->Type->Read ? field->Type->Read(field->In(root)) : nullptr);
}
Ref<Component> PlayUIManager::WindowNamed(std::string_view window) {
    return PartNamed(*this, window);
}

void PlayUIManager::ShowWindow(std::string_view window, std::string_view action, const ActionArgument* argument) {
    const Ref<Component> part = WindowNamed(window);
    if (!part) return Log::Warning("There is no older window {}", window);
    InnerMainOff();
    part->Object().SetActive(true);
    if (!part->RunAction(action, argument ? *argument : ActionArgument()))
        Log::Error("The older window {} can't {}", window, action);
}

void PlayUIManager::CloseWindow(std::string_view window) {
    const Ref<Component> part = WindowNamed(window);
    if (!part || !part->Object().ActiveSelf()) return;
    if (!part->RunAction("CallUIAllOff")) part->RunAction("Close");
    part->Object().SetActive(false);
}

static constexpr const char* Windows[] = {
    "EquipStatUIContainer_",  "InvenUIContainer_",        "ItemDetailUIContainer_",   "NpcShopUIContainer_",
    "ChattingUIContainer_",   "SkillUIContainer_",        "SkillShopUIContainer_",    "BuffListUIContainer_",
    "EightStoneUIContainer_", "SinSuUIContainer_",        "SinSuQuickUIContainer_",   "MailUIContainer_",
    "ExchangeUIContainer_",   "QuestUIContainer_",        "FriendUIContainer_",       "EventUIContainer_",
    "CashShopUIContainer_",   "SettingUIContainer_",      "KillingBookUIContainer_",  "DungeonUIContainer_",
    "ItemMakeUIContainer_",   "WorldMpaUIContainer_",     "RankUIContainer_",         "CastleUIContainer_",
    "CastleWarpUIContainer_", "RestoreUIContainer_",      "RelicUIContainer_",        "ItemMakeAcquireInfo_",
    "AttendUIContainer_",     "RestoreEventUIContainer_", "QuickSettingUIContainer_", "ItemsUseContainer_",
    "BuJeogUIContainer_"};

void PlayUIManager::AllUIOff(bool) {
    if (ItemIconSimpleExplain_) ItemIconSimpleExplain_->SimpleExplainOff();
    for (const char* window : Windows) CloseWindow(window);
}

bool PlayUIManager::IsAnyWindowOpen() {
    return IsShown(TopRightUI_InnerMain) ||
           std::any_of(std::begin(Windows), std::end(Windows),
                       [this](const char* window) { return IsShown(WindowNamed(window)); });
}

bool CloseByBackKey(PlayUIManager& older) {
    if (const auto& tutorial = older.TutorialUIContainer_; tutorial && IsShown(tutorial->MainUIContainer)) {
        tutorial->ClickSkip();
        return true;
    }
    // What lies over the windows goes first, and alone: from the top, as the layout has it.
    using Dialog = std::pair<const char*, const char*>;
    const auto close = [&older](std::initializer_list<Dialog> dialogs) {
        for (const auto& [dialog, action] : dialogs)
            if (const Ref<Component> part = PartNamed(older, dialog); IsShown(part)) return part->RunAction(action);
        return false;
    };
    if (close({{"ConfirmManager_", "Close"},
               {"ConfirmManager_Review_", "ClickCancel"},
               {"ConfirmManager_Request_", "ClickCancel"},
               {"ConfirmManager2_", "Close"},
               {"ConfirmManager_StatResult_", "Close"},
               {"ConfirmManager_RewardItem_", "ClickConfirm"},
               {"ConfirmManager_RewardItem2_", "ClickConfirm"},
               {"ItemsUseContainer_", "CloseButton"}}))
        return true;
    if (const auto& stones = older.EightStoneUIContainer_; IsShown(stones) && IsShown(stones->m_ConfirmContainer)) {
        stones->ClickRedrawConfirmation(false);
        return true;
    }
    if (const auto& hammer = older.ItemUpgradeTry_; IsShown(hammer)) {
        if (IsShown(hammer->Button_Confirm)) hammer->ButtonClick(); // after the last stroke nothing can be called off
        return true;
    }
    if (const auto& talismans = older.BuJeogUIContainer_; talismans && IsShown(talismans->CombineCon->Gauge)) {
        talismans->CombineCon->Gauge->Close();
        return true;
    }
    if (const auto& check = older.PartyDungeonConfirm_; IsShown(check) && IsShown(check->Contents)) {
        check->CloseInfo();
        return true;
    }
    if (close({{"PartyUIContainer_", "ClickCancel"}})) return true;
    if (IsShown(older.RandomResultUIContainer_)) return true; // its button may begin the next joining
    if (close({{"QuickViewUIContainer_", "Close"}})) return true;
    if (IsShown(older.TopRightUI_InnerMain)) {
        older.InnerMainOff();
        return true;
    }
    const bool isOpen = older.IsAnyWindowOpen();
    if (isOpen) older.AllUIOff(false);
    return isOpen;
}

// --- May the player?

bool PlayUIManager::WorldFuncNotAllowedUI(ServerControl control) {
    using enum ServerControl;
    const bool isWatched =
        (control >= CashShop && control <= SinSu) || control == Alliance || control == Block || control == Relic;
    return isWatched && Game().WorldFuncNotAllowed(false);
}

bool PlayUIManager::LevelLimitUICheck(LevelLimitUI limitUI) {
    const int limit = static_cast<int>(limitUI);
    if (Game()._FieldObjectManage->GetMyPC()->level >= limit) return true;
    SimpleAlarmManager_->SetAlarm(std::to_string(limit) +
                                      GameMain::GetAutoTranslate("PlayUIManager.LevelLimitUICheck.820.99"),
                                  false, 3, true, false);
    return false;
}

bool PlayUIManager::TutorialQuestCheck() {
    constexpr int LastOnTheIsland = 20;
    if (Game().mainQuest && Game().mainQuest->iQuestIndex > LastOnTheIsland) return true;
    Toast("PlayUIManager.TutorialQuestCheck.1582.73");
    return false;
}

bool PlayUIManager::IsStoryAt(int quest, const char* key) {
    const auto& story = Game().mainQuest;
    if (story && (story->iQuestIndex > quest || (story->iQuestIndex == quest && story->bProgress))) return true;
    Toast(key);
    return false;
}

static void TellWithoutMenu(const char* key) {
    Game().PlayUIManager_->InnerMainOff(); // it would lie over the text
    OlderNotice(GameMain::GetAutoTranslate(key));
}
void PlayUIManager::ComingSoon() {
    TellWithoutMenu("PlayUIManager.ComingSoon.1456.70");
}

// --- Windows

void PlayUIManager::ItemMakeClick() {
    AllUIOff(false);
    const ActionArgument notAtNpc(0);
    if (!WorldFuncNotAllowedUI(ServerControl::ItemMake) && TutorialQuestCheck())
        ShowWindow("ItemMakeUIContainer_", "Open", &notAtNpc);
}
void PlayUIManager::EightStoneUIOpen() {
    AllUIOff(false);
    if (!WorldFuncNotAllowedUI(ServerControl::EightStone)) ShowWindow("EightStoneUIContainer_", "Open");
}
void PlayUIManager::SinSuUIOpen() {
    AllUIOff(false);
    const ActionArgument firstTab(0);
    if (!WorldFuncNotAllowedUI(ServerControl::SinSu) && TutorialQuestCheck())
        ShowWindow("SinSuUIContainer_", "Open", &firstTab);
}
void PlayUIManager::RelicUIOpen() {
    AllUIOff(false);
    if (!WorldFuncNotAllowedUI(ServerControl::Relic) && TutorialQuestCheck()) ShowWindow("RelicUIContainer_", "Open");
}
void PlayUIManager::SinSuQuickUIOpen() {
    AllUIOff(false);
    ShowWindow("SinSuQuickUIContainer_", "Open");
}
void PlayUIManager::BuJeogUIOpen() {
    AllUIOff(false);
    if (TutorialQuestCheck()) ShowWindow("BuJeogUIContainer_", "Open");
}
void PlayUIManager::DangunClick() {
    AllUIOff(false);
    ShowWindow("QuickViewUIContainer_", "OpenDangunQuickView");
}
void PlayUIManager::QuickSettingClick() {
    if (!IsStoryAt(12, "PlayUIManager.QuickSettingClick.705.73")) return;
    AllUIOff(false);
    ShowWindow("QuickSettingUIContainer_", "Open");
}
void PlayUIManager::InvenOpen() {
    if (!IsStoryAt(3, "PlayUIManager.InvenOpen.746.73")) return;
    CloseWindow("SkillUIContainer_");
    const Ref<Component> bag = WindowNamed("InvenUIContainer_");
    if (bag && bag->Object().ActiveSelf())
        CloseWindow("InvenUIContainer_");
    else
        ShowWindow("InvenUIContainer_", "Open");
}
void PlayUIManager::Equip_StatOpen() {
    const Ref<Component> window = WindowNamed("EquipStatUIContainer_");
    if (window && window->Object().ActiveSelf()) return CloseWindow("EquipStatUIContainer_");
    if (IsStoryAt(7, "PlayUIManager.Equip_StatOpen.780.77")) ShowWindow("EquipStatUIContainer_", "Open");
}
static bool HasStore(int npc) {
    for (const auto& [index, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
        if (goods->iNPCShop_NpcIndex == npc || goods->iNPCShop_NpcIndex2 == npc || goods->iNPCShop_NpcIndex3 == npc)
            return true;
    return false;
}
void PlayUIManager::NpcShopClick() {
    constexpr int Reach = 12; // tiles
    const GameMain& game = Game();
    const Int3 here = game._FieldObjectManage->GetMyPC()->finaltilexy;
    Ref<NPC> nearest;
    int way = Reach + 1;
    for (const auto& [unique, object] : game._FieldObjectManage->liveFieldDic) {
        const auto npc = object.As<NPC>();
        if (!npc || !HasStore(npc->Index())) continue;
        const int distance = StepsBetween(npc->finaltilexy, here);
        if (distance >= way) continue;
        way = distance;
        nearest = npc;
    }
    if (!nearest) return Toast("PlayUIManager.NpcShopClick.1.1");
    NpcShopOpen(nearest->Index(), nearest->unique);
}
void PlayUIManager::NpcShopOpen(int npcIndex, uint32_t npcFUnique) {
    AllUIOff(false);
    uTempFUnique = npcFUnique;
    const ActionArgument npc(npcIndex);
    ShowWindow("NpcShopUIContainer_", "Open", &npc);
    TextDataHolder::GetTextData_Define().NpcFuntion_SoundPlay(npcIndex, true);
}
void PlayUIManager::SkillOpen() {
    if (WorldFuncNotAllowedUI(ServerControl::Skill)) return;
    CloseWindow("InvenUIContainer_");
    if (IsShown(SkillUIContainer_))
        SkillUIContainer_->Close();
    else
        ShowWindow("SkillUIContainer_", "Open");
}
void PlayUIManager::SkillShopOpen(int npcIndex) {
    AllUIOff(false);
    if (WorldFuncNotAllowedUI(ServerControl::SkillShop) || !SkillShopUIContainer_) return;
    SkillShopUIContainer_->Object().SetActive(true);
    SkillShopUIContainer_->Open(npcIndex, false);
    UIManager::instance->FunctionNpcVoice(npcIndex);
}
void PlayUIManager::BuffListOpen() {
    AllUIOff(false);
    ShowWindow("BuffListUIContainer_", "Open");
}
void PlayUIManager::FriendUIOpen() {
    const Ref<Component> window = WindowNamed("FriendUIContainer_");
    if (WorldFuncNotAllowedUI(ServerControl::Friend) || (window && window->Object().ActiveSelf()))
        return CloseWindow("FriendUIContainer_");
    AllUIOff(false);
    ShowWindow("FriendUIContainer_", "FriendOpen");
}
void PlayUIManager::KillingBookOpen() {
    AllUIOff(false);
    if (!WorldFuncNotAllowedUI(ServerControl::KillingBook)) ShowWindow("KillingBookUIContainer_", "Open");
}
void PlayUIManager::CastleOpen() {
    if (!bCastleSystemOpen) return ComingSoon();
    AllUIOff(false);
    if (!WorldFuncNotAllowedUI(ServerControl::Castle) && TutorialQuestCheck()) ShowWindow("CastleUIContainer_", "Open");
}
void PlayUIManager::DungeonUIOpen() {
    AllUIOff(false);
    if (WorldFuncNotAllowedUI(ServerControl::Dungeon) || !TutorialQuestCheck() ||
        !LevelLimitUICheck(LevelLimitUI::MunpaAndDungeonUI))
        return;
    ShowWindow("DungeonUIContainer_", "Open");
}
void PlayUIManager::ChatOpen() {
    ShowWindow("ChattingUIContainer_", "ChatOpen");
}
void PlayUIManager::QuestOpen(int type) {
    const auto quest = static_cast<QuestType>(type);
    const bool isOfHome = quest == QuestType::Main || quest == QuestType::Sub;
    if (isOfHome && Game().dic_RegistSubQuestData.Contains(TextData_QuestInfo::ExileQuest))
        return Toast("PlayUIManager.QuestOpen.1371.73");
    AllUIOff(false);
    const ActionArgument tab(type);
    if (!WorldFuncNotAllowedUI(ServerControl::Quest)) ShowWindow("QuestUIContainer_", "Open", &tab);
}
// The clan has its window among the newer ones.
void PlayUIManager::MunpaUIOpen() {
    AllUIOff(false);
    if (WorldFuncNotAllowedUI(ServerControl::Munpa) || !TutorialQuestCheck() ||
        !LevelLimitUICheck(LevelLimitUI::MunpaAndDungeonUI))
        return;
    InnerMainOff();
    UIManager::instance->UIOpen(enum_UICon::UICon_Munpa);
}
void PlayUIManager::DogamUIOpen() {
    AllUIOff(false);
    InnerMainOff();
    MainScreen()->UIOpen(enum_UICon::UICon_New_ItemBook);
}
void PlayUIManager::MailUIOpen() {
    AllUIOff(false);
    if (!WorldFuncNotAllowedUI(ServerControl::Mail) && TutorialQuestCheck()) ShowWindow("MailUIContainer_", "Open");
}
void PlayUIManager::ExchangeUIOpen(const std::string& _Search) {
    AllUIOff(false);
    const ActionArgument search(_Search);
    if (!WorldFuncNotAllowedUI(ServerControl::Exchange) && TutorialQuestCheck() &&
        LevelLimitUICheck(LevelLimitUI::ExchangeUI))
        ShowWindow("ExchangeUIContainer_", "Open", &search);
}
void PlayUIManager::RankUIOpen() {
    AllUIOff(false);
    if (!WorldFuncNotAllowedUI(ServerControl::Rank)) ShowWindow("RankUIContainer_", "Open");
}
void PlayUIManager::EventUIOpen() {
    AllUIOff(false);
    const ActionArgument accessTime(0);
    if (!WorldFuncNotAllowedUI(ServerControl::Event) && TutorialQuestCheck())
        ShowWindow("EventUIContainer_", "Open", &accessTime);
}
void PlayUIManager::SettingUIOpen() {
    AllUIOff(false);
    ShowWindow("SettingUIContainer_", "Open");
}
void PlayUIManager::AttendUIOpen() {
    AllUIOff(false);
    if (WorldFuncNotAllowedUI(ServerControl::Attend)) return;
    const TextData_AttendInfo& table = TextDataHolder::GetTextData_AttendInfo();
    const uint32_t now = Game().GetTImestampNowRealTime();
    if (now < table.uTimestemp_Start || now > table.uTimestemp_End)
        return TellWithoutMenu("PlayUIManager.AttendUIOpen.1564.74");
    if (TutorialQuestCheck()) ShowWindow("AttendUIContainer_", "Open");
}

// --- The cash shop

void PlayUIManager::GetCashShopInfo(int tab) {
    if (!WorldFuncNotAllowedUI(ServerControl::CashShop) && LevelLimitUICheck(LevelLimitUI::CashShopUI))
        Game().networkMain->GetCashShopInfo(tab);
}
void PlayUIManager::OpenCashShopUI(int tab) {
    AllUIOff(false);
    const ActionArgument shown(tab);
    ShowWindow("CashShopUIContainer_", "Open", &shown);
}

// --- To a castle

void PlayUIManager::CastleWarpOpen() {
    if (CastleViews::AreAllTold()) return OpenCastleWarp();
    bCastleInfo = true;
    Requests::Ask(
        *this, [] { Game().networkMain->GetCastleInfo(); },
        [this](RequestEnd) { bCastleInfo = false; }); // later news of castles are for others
}
void PlayUIManager::GetCastleInfoResult() {
    if (std::exchange(bCastleInfo, false)) OpenCastleWarp();
}

void PlayUIManager::OpenCastleWarp() {
    const GameMain& game = Game();
    if (game.castleSieges.Get(enum_CastleType::MainCastle).CastleState >= enum_CastleState::MercenaryRecruit) {
        const auto castle = game.dic_Castle.Get(1);
        if (!castle) return;
        const auto& allies = game.dicAllianceMunpaData;
        const auto& own = game._FieldObjectManage->GetMyPC()->munpaInfo;
        if (own && own->MunpaUnique != 0 && allies.Contains(castle->m_MunpaSimpleInfo.uMUnique) &&
            allies.Contains(castle->m_MunpaSimpleInfo_Challenge.uMUnique))
            return Toast("PlayUIManager._CastleWarpOpen.1010.81");
    }
    AllUIOff(false);
    ShowWindow("CastleWarpUIContainer_", "Open");
}
