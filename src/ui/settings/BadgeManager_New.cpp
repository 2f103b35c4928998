/*
 * Switches the dots of the main screen's menu and turns server news into them. Initialized maps
 * icons to their dots and has to run before the first change, so the methods that take server news
 * call it themselves. OnOffMeNuIcon then switches one dot, repeats it on a menu tile for a few
 * icons, and has the menu button sum up the icons inside. Game rules reach the manager through
 * handlers registered at program start, the news missed before login through StartServerSet, and
 * later news through BadgeSync.
 */
#include "ui/settings/BadgeManager_New.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/Wearable.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/Events.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/events/EventTables.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/OpenWindows.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/quests/UICon_Request.h"
#include "ui/social/UICon_Mail.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BadgeManager_New, Component,
          FIELDS(_obj_InnerMenuIcon_Badge, _obj_Badge_Cash_Shop, _obj_Badge_Inven, _obj_Badge_Skill,
                 _obj_Badge_Book_NPCDogam, _obj_Badge_Quest, _obj_Badge_Chat, _obj_Badge_Transform, _obj_Badge_Suho,
                 _obj_Badge_ZodiacStone, _obj_Badge_Mapae, _obj_Badge_MunPa, _obj_Badge_Mail, _obj_Badge_Friend,
                 _obj_Badge_Exchange, _obj_Badge_PVPBook, _obj_Badge_ItemDogam, _obj_Badge_Event, _obj_Badge_Record,
                 _obj_Badge_Gem, _obj_Badge_GuideMission, _obj_Badge_SeasonPass, _obj_Badge_CharInfo,
                 _obj_Badge_Menu_Inven, _obj_Badge_Menu_Skill, _obj_Badge_Menu_Friend, _obj_Badge_Menu_CharInfo,
                 _obj_Badge_Menu_Mission),
          ACTIONS(CheckTabBadge_Invoke, CheckTime_New_Delay_Update, CheckEvent_SevenDayMission_Invoke,
                  CheckSendGetEventList, On_Mission_Value_Change_invoke, Invoke_Update_RequestBadge))

using Icon = enum_MenuIcon_New;

// --- What the rules of the game change

static Ref<BadgeManager_New> TheBadges() {
    return UIManager::instance ? UIManager::instance->BadgeManager() : nullptr;
}
// Initialising these arrays is what registers the handlers, as the program starts. Each handler
// therefore looks the manager up when it runs and does nothing if there is none.
static const bool badgesFollow[] = {
    News::Hears(Refresh::NewGems,
                [] {
                    if (const auto badges = TheBadges()) badges->OnOffMeNuIcon(Icon::Gem, !Game().GemBadgeSet.empty());
                }),
    News::Hears(Refresh::Missions,
                [] {
                    if (const auto badges = TheBadges()) badges->On_Mission_Value_Change();
                }),
};
static const int alsoFollow[] = {
    QuestFlow::ClanMissionDone.Add([] {
        // The same number that BadgeSync passes for ClanMission, so both ways end in the same
        // call.
        constexpr int MissionReward = 4;
        if (const auto badges = TheBadges()) badges->Update_Munpa(MissionReward, true);
    }),
    ItemRules::ItemComes.Add([](uint64_t unique) {
        if (const auto badges = TheBadges()) badges->Change_InventoryItem(unique, false);
    }),
    ItemRules::ItemGone.Add([](uint64_t unique) {
        if (const auto badges = TheBadges()) badges->Change_InventoryItem(unique, true);
    }),
    ItemRules::InventoryCame.Add([] {
        if (const auto badges = TheBadges()) {
            badges->Change_InventoryItem_All(); // something may be gone, too
            // Only redraws the icon from the stored lists of the collections and the item book; it
            // doesn't check the items again.
            badges->SetDogamBadge();
        }
    }),
};

// Does its work once, however often it is called: whichever of Created and the server news comes
// first fills the map.
void BadgeManager_New::Initialized() {
    if (_bIsInit) return;
    Dic_MenuIcon = {{Icon::Inventory, _obj_Badge_Inven},
                    {Icon::Skill, _obj_Badge_Skill},
                    {Icon::NPCDogam, _obj_Badge_Book_NPCDogam},
                    {Icon::Mission, _obj_Badge_Quest},
                    {Icon::Chat, _obj_Badge_Chat},
                    {Icon::Transform, _obj_Badge_Transform},
                    {Icon::Pet, _obj_Badge_Suho},
                    {Icon::ZodiacStone, _obj_Badge_ZodiacStone},
                    {Icon::Mapae, _obj_Badge_Mapae},
                    {Icon::Mail, _obj_Badge_Mail},
                    {Icon::Friend, _obj_Badge_Friend},
                    {Icon::Exchange, _obj_Badge_Exchange},
                    {Icon::PVPBook, _obj_Badge_PVPBook},
                    {Icon::Guild, _obj_Badge_MunPa},
                    {Icon::CashShop, _obj_Badge_Cash_Shop},
                    {Icon::ItemDogam, _obj_Badge_ItemDogam},
                    {Icon::Event, _obj_Badge_Event},
                    {Icon::Record, _obj_Badge_Record},
                    {Icon::Gem, _obj_Badge_Gem},
                    {Icon::GuideMission, _obj_Badge_GuideMission}};
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    // A missing define or the value 0 leaves the shop's dot as the layout has it; this line can
    // only light it.
    if (defines.Has("CashShopBadge") && defines.Value("CashShopBadge") != "0") OnOffMeNuIcon(Icon::CashShop, true);
    // Max itself gets an entry as well, so NeedEvent_Badge finds a stored false for each value
    // from 0 to Max.
    for (int tab = 0; tab <= ToInt(enum_EventData::Max); ++tab) Button_Tab.Set(static_cast<enum_EventData>(tab), false);
    _bIsInit = true;
}

// --- Icons

bool BadgeManager_New::IsOutSideIcon(enum_MenuIcon_New icon) {
    // These stand beside the menu, so CheckMenuIcon leaves their dots out of its sum.
    return icon == Icon::Inventory || icon == Icon::Skill || icon == Icon::Friend || icon == Icon::Chat ||
           icon == Icon::GuideMission;
}

void BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New icon, bool bIsOn) {
    // Needs Dic_MenuIcon to be filled. A change to a mapped icon ends in CheckMenuIcon, so the
    // menu button follows the dots inside.
    if (const Ref<SceneObject>* badge = Dic_MenuIcon.Find(icon)) {
        ShowPart(*badge, bIsOn);
        if (icon == Icon::Inventory) ShowPart(_obj_Badge_Menu_Inven, bIsOn);
        if (icon == Icon::Skill) ShowPart(_obj_Badge_Menu_Skill, bIsOn);
        if (icon == Icon::Friend) ShowPart(_obj_Badge_Menu_Friend, bIsOn);
        return CheckMenuIcon();
    }
    // These have none here: their windows show their news themselves, or the older menu does.
    static constexpr Icon withoutDot[] = {Icon::Mission,  Icon::Transform,  Icon::Pet,        Icon::PVPBook,
                                          Icon::CashShop, Icon::EightStorn, Icon::Attendance, Icon::Castle};
    // Attendance and Castle come here from StartServerSet and pass in silence; an icon that is in
    // neither the map nor this list is logged by name.
    if (std::ranges::find(withoutDot, icon) == std::end(withoutDot))
        Log::Warning("뱃지매니저 - OnOffMeNuIcon 존재하지 않는 아이콘 시도 : {}", EnumName(icon));
}

void BadgeManager_New::CheckMenuIcon() {
    // The season pass has no entry in Dic_MenuIcon, so the loop would miss it. The sum is read
    // from the dots themselves, so code that switches the pass's dot directly has to call this
    // afterwards.
    bool isLit = IsShown(_obj_Badge_SeasonPass);
    for (const auto& [icon, badge] : Dic_MenuIcon) isLit = isLit || (!IsOutSideIcon(icon) && IsShown(badge));
    ShowPart(_obj_InnerMenuIcon_Badge, isLit);
}

bool BadgeManager_New::IsOnMunpa() const {
    return IsShown(Dic_MenuIcon.Get(Icon::Guild));
}

// --- What the server tells

static const int dotsBegin = FieldNews::OwnCharacterCame.Add([](uint32_t missed) {
    const Ref<BadgeManager_New> badges = UIManager::instance ? UIManager::instance->BadgeManager() : nullptr;
    if (!badges) return;
    badges->StartServerSet(missed);
    // The inventory's dot comes from HasSomethingToWear, not from the bits that the server sent.
    badges->OnOffMeNuIcon(Icon::Inventory, HasSomethingToWear());
});
// Mail and notes are handed over whether their bit is set or not, so a false is passed on too; the
// clan and friend bits act only when set.
void BadgeManager_New::StartServerSet(uint32_t uBadge) {
    Initialized();
    // Takes a field one bit wide out of the number; 1 means that there is news of that kind.
    const auto isSet = [uBadge](int bit) { return GameMain::GetOut_InBits(uBadge, 1, bit) == 1; };
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const std::shared_ptr<MunpaInfo> clan = own ? own->munpaInfo : nullptr;
    // A join request counts only for a character in a clan whose iClass isn't 0. The own character
    // or its clan may be missing, hence the null checks.
    if (clan && clan->MunpaUnique != 0 && clan->iClass != 0 && isSet(1)) Update_Munpa(1, true);
    Update_Mail(MailTab::Mail, isSet(2), true);
    Update_Mail(MailTab::Note, isSet(4), true);
    if (isSet(6)) Update_Friend();
    OnOffMeNuIcon(Icon::Attendance, isSet(7));
    OnOffMeNuIcon(Icon::Castle, isSet(8));
    // Another character may have played before; its own passes are told of from now on.
    for (const auto& [category, pass] : TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass)
        pass->bNeedBadge = false;
    CheckSeasonPassBadge();
}

namespace {
// As a message, unless the player has switched that alarm off.
void Announce(const char* text, int alarm) {
    UIManager::instance->AlramMessage(GameMain::GetTranslationFile(text), SettingArray::SettingBit_Alarm, alarm, false);
}

void TellMailWindow(MailTab kind) {
    if (const auto window = Opened<UICon_Mail>(enum_UICon::UICon_Mail)) window->UpdateUI(kind);
}

// The clan's window asks for the contributions when it opens next.
void AskForContributions() {
    // The flag is left only for a window that exists but is hidden; one on view isn't touched.
    const auto window = UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa);
    if (window && !IsShown(window) && window->MemberListCon) window->MemberListCon->bNeed_MunpaContributeUpdate = true;
}

void BeginAccessTime() {
    GameMain& game = Game();
    const auto event = game.dic_Event.Get(enum_EventData::AccessTime);
    if (!event) return;
    // Progress, counted time and the stamp belong together: the count starts from zero at the
    // moment taken here. The rewards of the steps become open again with it.
    event->dwProgressInfo = 0;
    game.accessTime = 0;
    game.accessTimeGetTimeStamp = game.GetTImestampNowRealTime();
    for (const auto& step : game.list_Event_AccessTime_Reward)
        if (step->m_byType != 0) step->bReward = false;
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    const Ref<AccessTimeCon> page = window ? window->accessTimeCon() : nullptr;
    // Only a page on view is opened anew, so that it shows the cleared state.
    if (IsShown(page)) page->Open();
}
} // namespace

// The second argument is ignored. The cases light dots, ask for data or start a check, and none
// puts a dot out itself.
void BadgeManager_New::BadgeSync(int type, bool) {
    using enum BadgeNews;
    Initialized();
    // A number that has no case falls to default and is dropped.
    switch (BadgeNews{type}) {
    case JoinRequest:
        Update_Munpa(1, true);
        if (const auto window = Visible<UICon_Munpa>(enum_UICon::UICon_Munpa); window && window->MunpaManageCon)
            window->MunpaManageCon->CallMunpaRequestList();
        return;
    case NewMail:
        // The mark is set before the window is told, since windows read their dots from the
        // manager.
        Update_Mail(MailTab::Mail, true, true);
        TellMailWindow(MailTab::Mail);
        return Announce("UI.Mail.System.GetPost", 0);
    case NewNote:
        Update_Mail(MailTab::Note, true, true);
        TellMailWindow(MailTab::Note);
        return Announce("UI.Mail.System.GetMail", 0);
    // Both markets share one icon, so it takes a flag for each to tell later where something was
    // sold.
    case LocalSale: _bIsHasTradeSellResult_Local = true; return AnnounceSale();
    case WorldSale: _bIsHasTradeSellResult_World = true; return AnnounceSale();
    case RequestsChanged:
        // While the window of requests is closed, the question waits until it opens; while it is
        // open, the data is asked for at once.
        Request_NeedAll_RequestDataGet = !UIManager::instance->CheckUIActive(enum_UICon::UICon_Request);
        if (!Request_NeedAll_RequestDataGet) UICon_Request::Request_To_Server_AllRequestData(false);
        AskForContributions();
        if (UIManager::instance->CheckUIActive(enum_UICon::UICon_BossArea_Develop))
            Game().networkMain->BossArea_Request_UserState();
        return CheckTabBadge();
    case AccessTimeOver: return BeginAccessTime();
    case AllianceRequest: return Update_Munpa(2, true);
    case SuhoRedraw: return Update_Suho_Redraw(true);
    case ZodiacStoneRedraw: return Update_ZodiacStone_Redraw(true);
    case TransformRedraw: return Update_Transform_Redraw(true);
    case ClanMission: return Update_Munpa(4, true);
    case MapaeRedraw: return Update_Mapae_Redraw(true);
    case ClanDonation: return Update_Munpa(5, true);
    case MemberAttendance: return CheckFirstDays(true);
    case CastleNews: return Update_Castle(true);
    default: return;
    }
}

void BadgeManager_New::AnnounceSale() {
    // BadgeSync has set the flag of the market already, so the window can read it while it
    // updates.
    if (const auto window = UIManager::instance->Find<UICon_Exchange>(enum_UICon::UICon_Exchange))
        window->Update_Badge(true);
    OnOffMeNuIcon(Icon::Exchange, true);
    Announce("UI.EXCHANGE.SELL.ITEM", 1);
}

void BadgeManager_New::BadgeSyncMunpa() {
    Initialized();
    // 1 is a join request, as in BadgeSync, but here an open clan window isn't made to ask for its
    // list.
    Update_Munpa(1, true);
}

void BadgeManager_New::CheckTabBadge() {
    Initialized();
    // Each call starts the wait anew: news at 0, 0.1 and 0.2 seconds leads to one check at 0.5.
    // The name has to be the same in both calls.
    CancelDelayed("CheckTabBadge_Invoke");
    After("CheckTabBadge_Invoke", 0.3f);
}

// Null also while there is no UIManager, so callers test the result before use.
Ref<BadgeManager_New> Badges() {
    return UIManager::instance ? UIManager::instance->BadgeManager() : nullptr;
}
