#include "ui/older/BadgeManager.h"

#include "engine/template/Optional.h"
#include "game/GameMain.h"
#include "game/enums/Quests.h"
#include "game/enums/Shops.h"
#include "game/records/Events.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/older/EventUIContainer.h"
#include "ui/older/ExchangeUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/OlderQuests.h"
#include "ui/settings/BadgeManager_New.h"

COMPONENT(BadgeManager, Component,
          FIELDS(Image_Badge_Menu_Icon, Image_Badge_InnerMenu_Icon, Image_Badge_Inven_Icon, Image_Badge_Restore_Icon),
          ACTIONS())
OPTIONAL(BadgeManager, Image_Badge_InnerMenu_Icon) // some places have no entry in the menu

// Places of the menu's entries among the dots.
enum MenuDot {
    DotMarket = 0,
    DotStones = 1,
    DotDungeons = 4,
    DotFights = 5,
    DotAttendance = 6,
    DotEvents = 7,
    DotMail = 8,
    DotQuests = 10,
    DotBeasts = 12,
    DotRelics = 14
};

void BadgeManager::Mark(int entry, bool on) {
    if (Image_Badge_InnerMenu_Icon.Has(entry)) ShowPart(Image_Badge_InnerMenu_Icon[entry], on);
    CheckMenuIcon();
}
void BadgeManager::CheckMenuIcon() {
    bool isAny = false;
    for (const Ref<SceneObject>& dot : Image_Badge_InnerMenu_Icon) isAny |= IsShown(dot);
    ShowPart(Image_Badge_Menu_Icon, isAny);
}

void BadgeManager::StartSet() {
    list_Badge_RelicTributeID.Clear();
    CheckQuest(QuestType::Main);
    EightStoneUIOff();
    SinSuUIOff();
    RelicUIOff();
    Mark(DotEvents, true);
    if (const auto newer = UIManager::instance->BadgeManager())
        CheckMail(newer->_b_MailBadgeCheck_Mail, newer->_b_MailBadgeCheck_Note);
    Repeat("Every10SecondsBadgeCheck", 5, 10, [this] { Every10SecondsBadgeCheck(); });
}
void BadgeManager::Every10SecondsBadgeCheck() {
    CheckEventAccessTime();
    CheckExchangeExpiration();
}
void BadgeManager::CheckItems() {
    const auto newer = UIManager::instance->BadgeManager();
    ShowPart(Image_Badge_Inven_Icon, newer && !newer->List_InvenBadgeUnique.Empty());
    ShowPart(Image_Badge_Restore_Icon, Game().restore);
}

// --- News

void BadgeManager::GetEightStone(int idx) {
    if (!Game().dicEightStone_HoldData.Contains(idx) || List_EightStoneBadgeIndex.Contains(idx)) return;
    List_EightStoneBadgeIndex.Add(idx);
    Mark(DotStones, true);
}
void BadgeManager::GetSinSu(int id) {
    if (!Game().dicSinSu_HoldData.Contains(id) || list_Badge_SinSuID.Contains(id)) return;
    list_Badge_SinSuID.Add(id);
    Mark(DotBeasts, true);
}
void BadgeManager::GetRelicTribute(int idx) {
    if (!Game().dicRelicTribute_HoldData.Contains(idx) || list_Badge_RelicTributeID.Contains(idx)) return;
    list_Badge_RelicTributeID.Add(idx);
    Mark(DotRelics, true);
}

void BadgeManager::CheckEventAccessTime() {
    GameMain& game = Game();
    if (!game.dic_Event.Contains(enum_EventData::AccessTime)) return;
    const uint32_t played = game.accessTime + game.GetTImestampNowRealTime() - game.accessTimeGetTimeStamp;
    for (const auto& reward : game.list_Event_AccessTime_Reward)
        if (reward->m_byType != 0 && static_cast<uint32_t>(reward->iVar3) <= played && !reward->bReward)
            return Mark(DotEvents, true);
}

// Sold, or its time has run out.
static bool IsOver(ExchangeItemData& sale) {
    constexpr int OnSale = 0, RanOut = 2;
    if (sale.m_iState == OnSale && sale.m_dwLimitTime < Game().GetTImestampNowRealTime()) sale.m_iState = RanOut;
    return sale.m_iState != OnSale;
}
static bool IsAnySaleOver() {
    const auto& market = Game().PlayUIManager_->ExchangeUIContainer_;
    if (!market) return false;
    for (const auto& [product, sale] : market->dicExchangeMyItem)
        if (IsOver(*sale)) return true;
    return false;
}
void BadgeManager::CheckExchangeExpiration() {
    if (IsAnySaleOver()) Mark(DotMarket, true);
}
void BadgeManager::CheckExchangeBadge() {
    if (!IsAnySaleOver()) Mark(DotMarket, false);
}

void BadgeManager::CheckQuest(QuestType) {
    const GameMain& game = Game();
    const auto& rows = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
    bool canClaim = false;
    for (const auto* quests :
         {&game.dicQuest_Mission_D, &game.dicQuest_Mission_W, &game.dicQuest_Mission_M, &game.dicQuest_Achieve})
        for (const auto& [index, quest] : *quests) {
            const auto* row = rows.Get(quest->iQuestIndex);
            canClaim |= row && !quest->bReward && quest->iGoalCnt >= OlderQuests::Target(*row, 0);
        }
    Mark(DotQuests, canClaim);
}
void BadgeManager::CheckMail(int mail, int notReadNoteCnt) {
    Mark(DotMail, mail > 0 || notReadNoteCnt > 0);
}

// --- Seen

void BadgeManager::AttendCheck() {
    Mark(DotAttendance, false);
}
void BadgeManager::DungeonUIOpen() {
    Mark(DotDungeons, false);
}
void BadgeManager::KillingBookOpen() {
    Mark(DotFights, false);
}
void BadgeManager::EightStoneUIOff() {
    List_EightStoneBadgeIndex.Clear();
    Mark(DotStones, false);
}
void BadgeManager::EventBadgeAllOff() {
    Mark(DotEvents, false);
}
void BadgeManager::SinSuUIOff() {
    if (list_Badge_SinSuID.Empty() && list_Badge_SinSuCollectionID.Empty()) Mark(DotBeasts, false);
}
void BadgeManager::RelicUIOff() {
    if (list_Badge_RelicTributeID.Empty()) Mark(DotRelics, false);
}
