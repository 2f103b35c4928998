// Opens and closes the older windows.
#include "ui/older/PlayUIManager.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/CastleRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/records/QuestRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/StepsBetween.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/events/EventTables.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/market/MarketRules.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/CastleWarpUIContainer.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/older/chat/ChattingUIContainer.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/older/events/AttendUIContainer.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/guardians/SinSuQuickSlots.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/items/InvenUIContainer.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/older/relics/RelicUIContainer.h"
#include "ui/older/screen/QuickViewUIContainer.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/settings/SettingUIContainer.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/older/skills/BuffListUIContainer.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"
#include "ui/older/social/FriendUIContainer.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/older/social/MailUIContainer.h"
#include "ui/older/social/RankUIContainer.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/talismans/BuJeogUIContainer.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- All windows alike

bool PlayUIManager::BringOut(const Ref<Component>& window) {
    // A layout may lack a window. The result tells callers such as ChatOpen and DangunClick
    // whether they may use the pointer afterwards.
    if (!window) {
        Log::Warning("The layout leaves out an older window that was to open");
        return false;
    }
    // The menu is closed here, so whatever opens through BringOut needn't do it. Windows opened
    // through UIManager or MainScreen don't pass this way and need their own call.
    InnerMainOff();
    UICon::ComeIntoView(window->Object());
    return true;
}
void PlayUIManager::ShowWindow(std::string_view window, std::string_view action) {
    const Ref<Component> part = WindowNamed(window);
    // The window is brought into view before its action runs. A missing window has already been
    // logged by BringOut, so the error here means only that the action failed to run.
    if (BringOut(part) && !part->RunAction(action)) Log::Error("The older window {} can't {}", window, action);
}

// Some windows have an action CallUIAllOff, which does little more than hide them: their Close also puts out red dots,
// ends voices or goes back to another page.
static void CloseWindow(const Ref<Component>& window) {
    // Hidden windows are skipped, so AllUIOff can go through the whole list without running the
    // closing actions of windows that aren't open.
    if (!window || !window->Object().ActiveSelf()) return;
    // Close is the fallback for windows that lack CallUIAllOff. Whichever runs, the line after it
    // still takes the window out of view, even if the window has neither action.
    if (!window->RunAction("CallUIAllOff")) window->RunAction("Close");
    UICon::GoOutOfView(window->Object());
}
// Most openers call this before their checks, so a refused click still closes what was open. Those
// that must leave other windows alone on a refusal, such as QuickSettingClick and OpenCastleWarp,
// do their checks first.
void PlayUIManager::AllUIOff() {
    if (ItemIconSimpleExplain_) ItemIconSimpleExplain_->SimpleExplainOff();
    for (const Ref<Component>& window : Windows()) CloseWindow(window);
}

bool PlayUIManager::IsAnyWindowOpen() {
    // The menu is tested separately, so an open menu counts as a window here.
    return IsShown(TopRightUI_InnerMain) ||
           std::ranges::any_of(Windows(), [](const Ref<Component>& window) { return IsShown(window); });
}

// --- Whether the player may open a window

bool PlayUIManager::WorldFuncNotAllowedUI(ServerControl control) {
    using enum ServerControl;
    // True means forbidden. A new ServerControl value falls into the default and is blocked
    // wherever the world blocks functions, unless it gets a case of its own.
    switch (control) {
    case SinSuQuick: return false; // guardians can be called there, too
    case AlarmType:
    case NetworkLoadOff:
    case NotUse_1:
    case NotUse_2:
    case NotUse_30:
    case NotUse_31: return false; // no features
    default: return Game().WorldFuncNotAllowed();
    }
}

bool PlayUIManager::LevelLimitUICheck(LevelLimitUI limitUI) {
    const int limit = static_cast<int>(limitUI); // each value of the enum is the level itself
    // The level itself is enough: with a limit of 30, level 30 passes and 29 is refused. A refusal
    // shows a toast, so call this only in answer to something the player did.
    if (OwnCharacter()->level >= limit) return true;
    OlderToastText(NeededLevelText(limit) + Words("PlayUIManager.LevelLimitUICheck.820.99"));
    return false;
}

bool PlayUIManager::TutorialQuestCheck() {
    const bool isPast = IsPastTheIsland();
    if (!isPast) OlderToast("PlayUIManager.TutorialQuestCheck.1582.73");
    return isPast;
}

bool PlayUIManager::MayOpen(ServerControl control) {
    // The order matters: TutorialQuestCheck shows a toast when it fails, and it is reached only if
    // the world allows the window.
    return !WorldFuncNotAllowedUI(control) && TutorialQuestCheck();
}

static void TellWithoutMenu(const char* key) {
    Game().PlayUIManager_->InnerMainOff(); // the menu would cover the text
    OlderNotice(GameMain::GetAutoTranslate(key));
}
void PlayUIManager::ComingSoon() {
    TellWithoutMenu("PlayUIManager.ComingSoon.1456.70");
}

// --- Windows

void PlayUIManager::ItemMakeClick() {
    AllUIOff();
    if (MayOpen(ServerControl::ItemMake)) Show(ItemMakeUIContainer_);
}
void PlayUIManager::EightStoneUIOpen() {
    AllUIOff();
    if (!WorldFuncNotAllowedUI(ServerControl::EightStone)) Show(EightStoneUIContainer_);
}
void PlayUIManager::SinSuUIOpen() {
    AllUIOff();
    constexpr int FirstTab = 0;
    if (MayOpen(ServerControl::SinSu)) Show(SinSuUIContainer_, FirstTab);
}
void PlayUIManager::RelicUIOpen() {
    AllUIOff();
    if (MayOpen(ServerControl::Relic)) Show(RelicUIContainer_);
}
void PlayUIManager::SinSuQuickUIOpen() {
    AllUIOff();
    if (!WorldFuncNotAllowedUI(ServerControl::SinSuQuick)) Show(SinSuQuickUIContainer_);
}
void PlayUIManager::BuJeogUIOpen() {
    AllUIOff();
    if (TutorialQuestCheck()) Show(BuJeogUIContainer_);
}
void PlayUIManager::DangunClick() {
    AllUIOff();
    // Uses BringOut instead of Show, because this window has to be opened through its own method
    // for the Dangun page.
    if (BringOut(QuickViewUIContainer_)) QuickViewUIContainer_->OpenDangunQuickView();
}
void PlayUIManager::QuickSettingClick() {
    // Checked before AllUIOff, so a player who hasn't come this far in the story keeps the windows
    // that are open.
    if (!HasCome(OlderStory::QuickSettings, "PlayUIManager.QuickSettingClick.705.73")) return;
    AllUIOff();
    Show(QuickSettingUIContainer_);
}
void PlayUIManager::InvenOpen() {
    if (!HasCome(OlderStory::Bag, "PlayUIManager.InvenOpen.746.73")) return;
    CloseWindow(SkillUIContainer_); // only one of the two can be open, but the gear can stand beside the bag
    // A second click closes the bag. AllUIOff can't be used in this method: it would close the bag
    // first, and the test would then always open it again.
    if (IsShown(InvenUIContainer_))
        CloseWindow(InvenUIContainer_);
    else
        Show(InvenUIContainer_);
}
void PlayUIManager::Equip_StatOpen() {
    // Closing comes before the story check, so an open window can be closed whatever HasCome would
    // answer.
    if (IsShown(EquipStatUIContainer_)) return CloseWindow(EquipStatUIContainer_);
    if (HasCome(OlderStory::Gear, "PlayUIManager.Equip_StatOpen.780.77")) Show(EquipStatUIContainer_);
}

// Looks at every live field object and keeps the nearest NPC that passes isMeant. The result is
// null if there is no own character or no NPC fits, so callers must test it.
Ref<NPC> PlayUIManager::NearestNpc(const std::function<bool(const NPC& npc)>& isMeant) {
    const Ref<PC> own = OwnCharacter();
    if (!own) return nullptr;
    Ref<NPC> nearest;
    // Starts at the largest int so that the first fitting NPC is taken at practically any
    // distance.
    int way = std::numeric_limits<int>::max();
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const auto npc = object.As<NPC>();
        if (!npc || !isMeant(*npc)) continue;
        const int distance = StepsBetween(npc->finaltilexy, own->finaltilexy);
        // On a tie the NPC found first stays: with distances 7, 4 and 4, the first of the two at 4
        // is returned.
        if (distance >= way) continue;
        way = distance;
        nearest = npc;
    }
    return nearest;
}
void PlayUIManager::NpcShopClick() {
    constexpr int Reach = 12; // the largest distance, in tiles
    const Ref<NPC> seller =
        NearestNpc([](const NPC& npc) { return TextDataHolder::GetTextData_NPCShopInfo().HasShop(npc.Index()); });
    // Exactly 12 tiles is still near enough, 13 is not. The null test must come first; a seller
    // that was found also implies that the own character exists, since NearestNpc returns null
    // without one.
    if (!seller || StepsBetween(seller->finaltilexy, OwnCharacter()->finaltilexy) > Reach)
        return OlderToast("PlayUIManager.NpcShopClick.1.1");
    NpcShopOpen(seller->Index(), seller->unique);
}
void PlayUIManager::NpcShopOpen(int npcIndex, uint32_t npcFUnique) {
    AllUIOff();
    // Set after the old windows are closed and before Show, so the NPC's unique number is already
    // in place while the shop opens.
    uTempFUnique = npcFUnique;
    Show(NpcShopUIContainer_, npcIndex);
    if (TutorialUIContainer_) TutorialUIContainer_->ShopOpened();
    TextDataHolder::GetTextData_Define().NpcFuntion_SoundPlay(npcIndex, true);
}
void PlayUIManager::SkillOpen() {
    if (WorldFuncNotAllowedUI(ServerControl::Skill)) return;
    // The counterpart of InvenOpen, which closes the skills: bag and skills are never left open
    // together. Other windows stay as they are.
    CloseWindow(InvenUIContainer_);
    if (IsShown(SkillUIContainer_))
        SkillUIContainer_->Close();
    else
        Show(SkillUIContainer_);
}
void PlayUIManager::SkillShopOpen(int npcIndex) {
    AllUIOff();
    if (WorldFuncNotAllowedUI(ServerControl::SkillShop)) return;
    Show(SkillShopUIContainer_, npcIndex);
    if (TutorialUIContainer_) TutorialUIContainer_->ShopOpened();
    UIManager::instance->FunctionNpcVoice(npcIndex);
}
void PlayUIManager::BuffListOpen() {
    AllUIOff();
    Show(BuffListUIContainer_);
}
void PlayUIManager::FriendUIOpen() {
    // One branch serves two cases: an open window is closed by a second click, and a forbidden one
    // is closed if it is still open, since CloseWindow ignores hidden windows. It has to stand
    // before AllUIOff, which would hide the window and make the second click open it again.
    if (WorldFuncNotAllowedUI(ServerControl::Friend) || IsShown(FriendUIContainer_))
        return CloseWindow(FriendUIContainer_);
    AllUIOff();
    if (BringOut(FriendUIContainer_)) FriendUIContainer_->FriendOpen();
}
void PlayUIManager::KillingBookOpen() {
    AllUIOff();
    if (!WorldFuncNotAllowedUI(ServerControl::KillingBook)) Show(KillingBookUIContainer_);
}
void PlayUIManager::CastleOpen() {
    if (!bCastleSystemOpen) return ComingSoon();
    AllUIOff();
    if (MayOpen(ServerControl::Castle)) Show(CastleUIContainer_);
}
void PlayUIManager::DungeonUIOpen() {
    AllUIOff();
    // Evaluated from left to right, so the toast about the level appears only when MayOpen has
    // passed, and the player doesn't get two refusals for one click.
    if (!MayOpen(ServerControl::Dungeon) || !LevelLimitUICheck(LevelLimitUI::MunpaAndDungeonUI)) return;
    Show(DungeonUIContainer_);
}
void PlayUIManager::ChatOpen() {
    if (BringOut(ChattingUIContainer_)) ChattingUIContainer_->ChatOpen();
}
void PlayUIManager::QuestOpen(int type) {
    const auto quest = static_cast<QuestType>(type);
    const bool isOfHome = quest == QuestType::Main || quest == QuestType::Sub;
    // While the exile quest is registered, the main and sub quest pages are refused, and the
    // windows already open stay. The other quest types still open.
    if (isOfHome && Game().dic_RegistSubQuestData.Contains(TextData_QuestInfo::ExileQuest))
        return OlderToast("PlayUIManager.QuestOpen.1371.73");
    AllUIOff();
    if (!WorldFuncNotAllowedUI(ServerControl::Quest)) Show(QuestUIContainer_, quest);
}
// The clan's window is one of the newer ones.
void PlayUIManager::MunpaUIOpen() {
    AllUIOff();
    if (!MayOpen(ServerControl::Munpa) || !LevelLimitUICheck(LevelLimitUI::MunpaAndDungeonUI)) return;
    // UIManager opens this window without BringOut, so the menu has to be closed here.
    InnerMainOff();
    UIManager::instance->UIOpen(enum_UICon::UICon_Munpa);
}
void PlayUIManager::DogamUIOpen() {
    AllUIOff();
    InnerMainOff();
    MainScreen()->UIOpen(enum_UICon::UICon_New_ItemBook);
}
void PlayUIManager::MailUIOpen() {
    AllUIOff();
    if (MayOpen(ServerControl::Mail)) Show(MailUIContainer_);
}
void PlayUIManager::ExchangeUIOpen(const std::string& _Search) {
    AllUIOff();
    if (!MayOpen(ServerControl::Exchange) || !LevelLimitUICheck(LevelLimitUI::ExchangeUI)) return;
    // An empty reason means that the market is open; otherwise the reason itself is the text of
    // the toast.
    if (const std::string why = MarketRules::WhyNotOpen(); !why.empty()) return GameScreen::Toast(why);
    Show(ExchangeUIContainer_, _Search);
}
void PlayUIManager::RankUIOpen() {
    AllUIOff();
    if (!WorldFuncNotAllowedUI(ServerControl::Rank)) Show(RankUIContainer_);
}
void PlayUIManager::EventUIOpen() {
    AllUIOff();
    if (MayOpen(ServerControl::Event)) Show(EventUIContainer_);
}
void PlayUIManager::SettingUIOpen() {
    AllUIOff();
    Show(SettingUIContainer_);
}
void PlayUIManager::AttendUIOpen() {
    AllUIOff();
    if (WorldFuncNotAllowedUI(ServerControl::Attend)) return;
    const TextData_AttendInfo& table = TextDataHolder::GetTextData_AttendInfo();
    const uint32_t now = Game().GetTImestampNowRealTime();
    // Both ends belong to the event: with a start of 1000 and an end of 2000, both of these times
    // pass, while 999 and 2001 are refused.
    if (now < table.uTimestemp_Start || now > table.uTimestemp_End)
        return TellWithoutMenu("PlayUIManager.AttendUIOpen.1564.74");
    if (TutorialQuestCheck()) Show(AttendUIContainer_);
}

// --- The cash shop

void PlayUIManager::GetCashShopInfo(int tab) {
    // Only checks and sends the request, marked as meant for the older shop. OpenCashShopUI shows
    // the window and makes no checks of its own.
    if (!WorldFuncNotAllowedUI(ServerControl::CashShop) && LevelLimitUICheck(LevelLimitUI::CashShopUI))
        Game().networkMain->GetCashShopInfo(ShopRequests::ShopToOpen::Older, tab);
}
void PlayUIManager::OpenCashShopUI(int tab) {
    AllUIOff();
    Show(CashShopUIContainer_, tab);
}

// --- To a castle

void PlayUIManager::CastleWarpOpen() {
    // With all castles known the window opens at once. Otherwise bCastleInfo remembers the wish,
    // and GetCastleInfoResult opens the window when the data is there.
    if (AreAllCastlesTold()) return OpenCastleWarp();
    bCastleInfo = true;
    Requests::Ask(
        *this, [] { Game().networkMain->GetCastleInfo(); },
        [this](RequestEnd) { bCastleInfo = false; }); // news of castles that come later mustn't open the window
}
void PlayUIManager::GetCastleInfoResult() {
    if (IsShown(CastleUIContainer_)) CastleUIContainer_->AskForTaxes(); // which come in messages of their own
    // Reads and clears the flag in one step, so one click opens the window at most once. Castle
    // news that arrives without a click finds false and only refreshes the taxes of an open castle
    // window.
    if (std::exchange(bCastleInfo, false)) OpenCastleWarp();
}

// A clan that is allied with both sides of the siege can't fight for either of them.
void PlayUIManager::OpenCastleWarp() {
    const GameMain& game = Game();
    // The alliance matters only while the main castle can be reached; otherwise the window opens
    // without this check.
    if (CanBeReached(enum_CastleType::MainCastle)) {
        const auto castle = game.dic_Castle.Get(OlderCastle::Main);
        // Without a record of the main castle its two clans can't be compared, so nothing opens.
        if (!castle) return;
        const auto isAlly = [](uint32_t clan) { return StandingOfClan(clan) == ClanStanding::Ally; };
        // A player without a clan has the number 0 and is never refused here. For the others both
        // the holder and the challenger must be allies: being allied with just one of them still
        // opens the window.
        const bool isWithBoth = OwnClanUnique() != 0 && isAlly(castle->m_MunpaSimpleInfo.uMUnique) &&
                                isAlly(castle->m_MunpaSimpleInfo_Challenge.uMUnique);
        if (isWithBoth) return OlderToast("PlayUIManager._CastleWarpOpen.1010.81");
    }
    // Comes after the checks, so a refusal leaves the open windows as they were.
    AllUIOff();
    Show(CastleWarpUIContainer_);
}
