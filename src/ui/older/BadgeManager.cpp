/*
 * Keeps the set of lit dots for the older windows, each named by a kind and a place such as a tab
 * or a grade. Changes to the set go through Light, which fires Changed only when a dot really
 * changes, so the checks can run as often as needed. Some dots are worked out anew by Look from
 * the game's state; others are lit by single events and go out when the player has looked.
 * StartServerSet begins this when the own character comes, and a repeated check, notices and news
 * keep it up to date.
 */
#include "ui/older/BadgeManager.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/Notices.h"
#include "game/player/PlayData.h"
#include "game/records/EventRecords.h"
#include "game/records/GrowthRecords.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/rules/Registrable.h"
#include "game/state/ClanMatters.h"
#include "game/state/Mailbox.h"
#include "game/state/NewItems.h"
#include "game/state/NewSkills.h"
#include "game/state/Waiting.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/Shops.h"
#include "protocol/enums/Social.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/hud/BadgeManager_New.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/items/EquipStatUIContainer.h"
#include "ui/older/market/ExchangeUIContainer.h"
#include "ui/older/quests/OlderQuests.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/skills/StatContainer.h"
#include "ui/social/UICon_PVPBook.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BadgeManager, Component, FIELDS(), ACTIONS())

using Dot = OlderDot;

// Null as long as the older windows have no root. The handlers below are registered at program
// start, so they ask here on each call instead of keeping a reference.
Ref<BadgeManager> OlderBadges() {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    return root ? root->BadgeManager_ : nullptr;
}

Handlers<> BadgeManager::Changed;

// Whether the button of the menu has a dot, too, while this one is lit.
static bool CountsForMenu(Dot dot) {
    using enum OlderDot;
    static constexpr Dot counted[]{Market, Stones,   Friends, Clan, Dungeons, Fights,   Attendance, Events,
                                   Mail,   Missions, Beasts,  Army, Relics,   ItemBook, Notices};
    return std::ranges::find(counted, dot) != std::end(counted);
}
// The dot of the menu isn't looked up in the set but derived: it is lit while at least one of the
// counted kinds is lit at some place.
bool BadgeManager::IsLit(Dot dot, int place) const {
    if (dot != Dot::Menu) return lit.contains({dot, place});
    return std::ranges::any_of(lit, [](const auto& each) { return CountsForMenu(each.first); });
}
// Both branches tell whether the set changed: insert reports if the entry is new, erase how many
// it removed. Lighting a lit dot therefore fires nothing.
void BadgeManager::Light(Dot dot, bool on, int place) {
    const bool isNew = on ? lit.insert({dot, place}).second : lit.erase({dot, place}) > 0;
    if (isNew) Changed.Fire();
}
bool BadgeManager::IsAnyLit(Dot dot) const {
    return std::ranges::any_of(lit, [dot](const auto& each) { return each.first == dot; });
}
// Makes the lit places of one kind equal to the given set, and leaves other kinds alone. With 1
// and 3 lit and {3, 5} given, 1 goes out, 5 is lit, and 3 stays without firing Changed. An empty
// set puts out the whole kind.
void BadgeManager::LightOnly(Dot dot, const std::set<int>& places) {
    // A copy, because Light erases from the set while this loop runs.
    const auto before = lit;
    for (const auto& [each, place] : before)
        if (each == dot && !places.contains(place)) Light(dot, false, place);
    for (const int place : places) Light(dot, true, place);
}

// --- The beginning

void BadgeManager::StartSet() {
    // Only the first call gets past this line, so a later arrival of the character doesn't light
    // the dots again that the player has already seen.
    if (std::exchange(isStarted, true)) return;
    // Tributes held at the start count as known. Otherwise CheckTributes would report all of them
    // as new.
    known.Tributes = Game().dicRelicTribute_HoldData.Keys();
    list_Badge_RelicTributeID.Clear();
    RelicUIOff();
    // These dots are lit until the player has looked, since there may be something new.
    Light(Dot::Events, true);
    for (int tab = OlderShopTab::Packages; tab <= OlderShopTab::Servers; ++tab) Light(Dot::CashShopTab, true, tab);
    // Comes after the dots of the tabs, because the dot of the shop is derived from them.
    CheckCashShopBadge();
    Look();
    Repeat("Every10SecondsBadgeCheck", 5, 10, [this] { Every10SecondsBadgeCheck(); });
}
void BadgeManager::Every10SecondsBadgeCheck() {
    CheckEventAccessTime();
    Look();
}

static const int olderDotsBegin = FieldNews::OwnCharacterCame.Add([](uint32_t missed) {
    if (const auto badges = OlderBadges()) badges->StartServerSet(missed);
});
// StartSet does its work once, but the bits are applied on every call, and a missing bit puts its
// dot out.
void BadgeManager::StartServerSet(uint32_t bits) {
    StartSet();
    Light(Dot::Attendance, bits & MissedNews::Attendance);
    Light(Dot::Army, bits & MissedNews::ArmyWaits);
}

// Makes a handler that sets one dot to a fixed state when the given notice comes. The values are
// captured by copy, as the handler outlives this call.
static int LightsOlder(BadgeNews what, OlderDot dot, bool on) {
    return Notices::Of(what).Add([=] {
        if (const auto badges = OlderBadges()) badges->Light(dot, on);
    });
}
static const int olderDotsFollow[] = {
    LightsOlder(BadgeNews::NewDungeons, OlderDot::Dungeons, true),
    LightsOlder(BadgeNews::ArmyWaits, OlderDot::Army, true),
    LightsOlder(BadgeNews::ArmySeen, OlderDot::Army, false),
    Notices::Of(BadgeNews::AccessTimeOver).Add([] {
        if (const auto badges = OlderBadges())
            badges->Light(OlderDot::Events, Game().dic_Event.Contains(enum_EventData::AccessTime));
    }),
    BadgeManager_New::Looked.Add([] {
        if (const auto badges = OlderBadges()) badges->Look();
    }),
};

void BadgeManager::KillingBookOpen() {
    UICon_PVPBook::Clear_PVPBook();
    Light(Dot::Fights, false);
}

// --- Dots that follow from the game's state

void BadgeManager::Look() {
    const GameMain& game = Game();
    Light(Dot::Lost, game.restore);
    CheckRelics();
    const bool isAsked = !game.dic_FriendAccept_New.Empty();
    Light(Dot::Friends, isAsked);
    Light(Dot::RequestTab, isAsked);
    const Ref<QuestUIContainer> quests = game.PlayUIManager_ ? game.PlayUIManager_->QuestUIContainer_ : nullptr;
    // The inner tabs depend on the main tab that is shown, so the window's current tab is passed
    // on; without a window it is the main quest's.
    CheckQuest(quests ? quests->QuestType : QuestType::Main);
    SetDogamBadge();
    Light(Dot::Clan, ClanMatters::HasAny());
    Light(Dot::Fights, Waiting::HasAny(enum_UICon::UICon_PVPBook));
    const bool hasMail = Mailbox::Own().Waits(MailTab::Mail), hasNotes = Mailbox::Own().Waits(MailTab::Note);
    Light(Dot::Mail, hasMail || hasNotes);
    Light(Dot::MailTab, hasMail);
    Light(Dot::NoteTab, hasNotes);
    Light(Dot::Bag, !NewItems::All().empty());
    Light(Dot::Skills, game._PlayData && NewSkills::AnyWaits());
    CheckPoints();
    Light(Dot::Chat, Waiting::HasAny(enum_UICon::UICon_Chat));
    const bool isSold = Waiting::HasAny(enum_UICon::UICon_Exchange) || IsAnySaleOver();
    Light(Dot::Market, isSold);
    Light(Dot::SaleTab, isSold);
}

// Stats follows the points that the character has, StatPoints what is left on the open page. If he
// has 5 points and the page shows 0 remaining, Stats stays lit while StatPoints goes out.
void BadgeManager::CheckPoints() {
    const GameMain& game = Game();
    const int points = game._PlayData ? game._PlayData->_Stat.BonusStatPoint() : 0;
    const Ref<EquipStatUIContainer> window = game.PlayUIManager_ ? game.PlayUIManager_->EquipStatUIContainer_ : nullptr;
    const Ref<StatContainer> page = window ? window->StatContainer : nullptr;
    Light(Dot::Stats, points > 0);
    Light(Dot::StatPoints, (IsShown(page) ? page->remainBonus() : points) > 0);
    Light(Dot::SkillPoints, game._PlayData && game._PlayData->_Stat.BonusSkillPoint() > 0);
}

void BadgeManager::SetDogamBadge() {
    Light(Dot::ItemBook, Registrable::IsAny());
}

// --- Sales. A sale is over when the item was sold or its time has run out

static bool IsOver(const ExchangeItemData& sale) {
    return sale.m_iState != MarketSale::OnSale || CountDown::IsOver(sale.m_dwLimitTime);
}

bool BadgeManager::IsAnySaleOver() const {
    const auto& market = Game().PlayUIManager_->ExchangeUIContainer_;
    if (!market) return false;
    for (const auto& [product, sale] : market->dicExchangeMyItem)
        if (IsOver(*sale)) return true;
    return false;
}
// As long as one sale is over, its dot has to stay. Otherwise the waiting marks of both markets
// are taken back first, since Look reads them.
void BadgeManager::CheckExchangeBadge() {
    if (IsAnySaleOver()) return;
    for (const ZoneTab market : {ZoneTab::Local, ZoneTab::World})
        Waiting::Set(enum_UICon::UICon_Exchange, market, false);
    Look();
}

// Only lights the dot and doesn't put it out, because other events share it.
void BadgeManager::CheckEventAccessTime() {
    if (EventUIContainer::IsTimeRewardWaiting()) Light(Dot::Events, true);
}

// --- Quests with a reward that the player can collect

namespace {
// The main tabs with such quests, and the inner tabs with such quests for the main tab that is shown.
struct WaitingQuests {
    QuestType Shown;
    std::set<int> Tabs, InnerTabs; // Tabs: by QuestType
    bool HasQuests = false, HasMissions = false;

    // Notes a tab with a reward. The inner tab is kept only if its main tab is the one shown,
    // since inner numbers of different main tabs would mix in one set.
    void Add(QuestType tab, std::optional<int> innerTab) {
        Tabs.insert(ToInt(tab));
        (OlderQuests::IsMission(tab) ? HasMissions : HasQuests) = true;
        if (innerTab && tab == Shown) InnerTabs.insert(*innerTab);
    }
};

// A quest without a row in the table is passed over.
void AddIfReached(WaitingQuests& waiting, QuestType tab, const QuestData_Main& quest) {
    const auto* row = OlderQuests::Find(quest.iQuestIndex);
    if (row && AreCountsReached(quest, *row)) waiting.Add(tab, OlderQuests::TabOf(*row));
}
// Missions of the type Character go to the tab Achieve and are sorted there by inner type; the
// others go to Mission, sorted by type.
void AddMissions(WaitingQuests& waiting) {
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    for (int index : missions.Get_Ready_RewardMission()) {
        const _TextData_Mission& mission = *missions.Find(index);
        if (mission._e_Type == enum_Achievement_Type::Character)
            waiting.Add(QuestType::Achieve, ToInt(mission._e_InnerType));
        else
            waiting.Add(QuestType::Mission, ToInt(mission._e_Type));
    }
}
// The inner tab is the request's region counted from FirstRegion, so region 2 lights FirstRegion +
// 2.
void AddRequests(WaitingQuests& waiting) {
    for (const auto& [index, request] : Game().dic_RegistRequestData)
        if (TextData_Request::GetQuestState(*request) == enum_RequestState::NeedReward)
            waiting.Add(QuestType::Area, OlderQuests::FirstRegion + request->_i32Local);
}
bool HasClanReward() {
    for (const auto& [index, mission] : TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData)
        if (mission->_bClear && !mission->_bReward) return true;
    return false;
}
} // namespace
// Collects all waiting rewards first and sets the dots afterwards in one go. That way, a tab whose
// last reward was collected goes out, and one that still has another stays lit.
void BadgeManager::CheckQuest(QuestType type) {
    const GameMain& game = Game();
    WaitingQuests waiting{.Shown = type};
    if (game.mainQuest && game.mainQuest->bProgress) AddIfReached(waiting, QuestType::Main, *game.mainQuest);
    for (const auto& [index, quest] : game.dic_RegistSubQuestData)
        if (quest) AddIfReached(waiting, QuestType::Sub, *quest);
    AddMissions(waiting);
    AddRequests(waiting);
    if (HasClanReward()) waiting.Add(QuestType::Munpa, {}); // this tab has no inner tabs

    LightOnly(Dot::QuestTab, waiting.Tabs);
    LightOnly(Dot::QuestInner, waiting.InnerTabs);
    Light(Dot::Story, waiting.HasQuests);
    Light(Dot::Missions, waiting.HasMissions);
}

// --- Stones, beasts and relics

List<int>& BadgeManager::ChoicesOf(Dot dot) {
    return dot == Dot::Stones ? list_Badge_EightStoneRedrawID : list_Badge_SinSuRedrawID;
}
void BadgeManager::WaitsForChoice(Dot dot, int id) {
    ChoicesOf(dot).Add(id);
    Light(dot, true);
}
void BadgeManager::ChoicesSeen(Dot dot) {
    ChoicesOf(dot).Clear();
}

// A stone counts once, and only if it is in the table and the player holds it. Its grade serves as
// the place, so several grades can be lit side by side.
void BadgeManager::GetEightStone(int idx) {
    const auto* row = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(idx);
    if (!row || !Game().dicEightStone_HoldData.Contains(idx) || List_EightStoneBadgeIndex.Contains(idx)) return;
    List_EightStoneBadgeIndex.Add(idx);
    Light(Dot::Stones, true);
    Light(Dot::StoneTab, true);
    Light(Dot::StoneGrade, true, row->iES_Grade);
}
void BadgeManager::EightStoneUIOff() {
    List_EightStoneBadgeIndex.Clear();
    Light(Dot::Stones, false);
    Light(Dot::StoneTab, false);
    LightOnly(Dot::StoneGrade, {});
}

// Resetting bSinSuTab keeps the new beast in the list when the window closes, until the flag is
// set again. SinSuUIOff clears only lists whose flag is set.
void BadgeManager::GetSinSu(int id) {
    if (!Game().dicSinSu_HoldData.Contains(id) || list_Badge_SinSuID.Contains(id)) return;
    list_Badge_SinSuID.Add(id);
    bSinSuTab = false;
    Light(Dot::Beasts, true);
}
void BadgeManager::GetSinSuCollection(int idx) {
    if (list_Badge_SinSuCollectionID.Contains(idx)) return;
    list_Badge_SinSuCollectionID.Add(idx);
    bSinSuCollectionTab = false;
}
void BadgeManager::SinSuUIOff() {
    if (bSinSuTab) list_Badge_SinSuID.Clear();
    if (bSinSuCollectionTab) list_Badge_SinSuCollectionID.Clear();
    // Both lists have to be empty, so a visit to one tab doesn't put out the dot for the other.
    if (list_Badge_SinSuID.Empty() && list_Badge_SinSuCollectionID.Empty()) Light(Dot::Beasts, false);
}

// Finds relics that the player can begin to restore, since he has a material for the first part. Each relic lights the
// dot only once.
void BadgeManager::CheckRelics() {
    if (!OwnCharacter()) return;
    const auto isHeld = [](const RelicMaterialData& material) {
        // A count of 0 in the table is treated as 1, so that a material the player doesn't have
        // can't count as held.
        return Game().CountToSpend(material.iMaterialIndex) >= std::max(material.iMaterialCount, 1);
    };
    for (const auto& [relic, parts] : TextDataHolder::GetTextData_RelicPartsInfo().m_dicRelicPartsMapping) {
        const _TextData_RelicPartsInfo& first = *parts[0];
        const bool canBegin = !RelicEffects::WhyClosed(first) &&
                              !Game().dicRelicParts_HoldData.Contains(first.iRelicParts_Index) &&
                              std::ranges::any_of(first.List_RelicMaterial, isHeld);
        // The insert runs only if the relic can be begun. One that is still closed or lacks
        // material isn't marked as known and gets its dot later.
        if (canBegin && known.Relics.insert(relic).second) GetRelic(relic);
    }
}
// A relic that is already open needs no hint. One that isn't held at all passes, since its
// restoring may just be about to begin.
void BadgeManager::GetRelic(int idx) {
    const auto held = Game().dicRelic_HoldData.Get(idx);
    if ((held && held->bOpen) || list_Badge_RelicID.Contains(idx)) return;
    list_Badge_RelicID.Add(idx);
    CheckRelicDots();
}
void BadgeManager::GetRelicTribute(int idx) {
    if (!Game().dicRelicTribute_HoldData.Contains(idx) || list_Badge_RelicTributeID.Contains(idx)) return;
    list_Badge_RelicTributeID.Add(idx);
    bRelicOblationTab = false;
    CheckRelicDots();
}
// Compares the tributes held now with those of the last call. As the known ones are then replaced,
// a tribute that was used up and is gained again counts as new.
void BadgeManager::CheckTributes() {
    const auto& held = Game().dicRelicTribute_HoldData;
    for (const int tribute : held.Keys())
        if (!known.Tributes.Contains(tribute)) GetRelicTribute(tribute);
    known.Tributes = held.Keys();
    // Drops tributes that the player no longer holds, so they can't keep the dot lit.
    list_Badge_RelicTributeID.RemoveAll([&](int tribute) { return !held.Contains(tribute); });
    CheckRelicDots();
}
static const bool tributesFollow = News::Hears(Refresh::Tributes, [] {
    if (const auto badges = OlderBadges()) badges->CheckTributes();
});
void BadgeManager::RelicSeen(int relic) {
    list_Badge_RelicID.Remove(relic);
    CheckRelicDots();
}
// The tributes are forgotten only if their tab's flag is set; relics leave their list one by one
// through RelicSeen.
void BadgeManager::RelicUIOff() {
    if (bRelicOblationTab) list_Badge_RelicTributeID.Clear();
    CheckRelicDots();
}
// Derives three dots from the two lists. Whatever changes a list has to call this afterwards, or
// the dots show the old state.
void BadgeManager::CheckRelicDots() {
    Light(Dot::RelicTab, !list_Badge_RelicID.Empty());
    Light(Dot::TributeTab, !list_Badge_RelicTributeID.Empty());
    Light(Dot::Relics, !list_Badge_RelicID.Empty() || !list_Badge_RelicTributeID.Empty());
}

// --- The cash shop

void BadgeManager::ClickCashShopTab(int tab) {
    Light(Dot::CashShopTab, false, tab);
    CheckCashShopBadge();
}
// The shop's dot stays lit while the locker holds something or at least one tab hasn't been
// clicked, so it goes out only after the last of these.
void BadgeManager::CheckCashShopBadge() {
    const bool isLockerFilled = !TextDataHolder::GetTextData_CashShop().StorageData_Empty();
    Light(Dot::Locker, isLockerFilled);
    Light(Dot::CashShop, isLockerFilled || IsAnyLit(Dot::CashShopTab));
}
