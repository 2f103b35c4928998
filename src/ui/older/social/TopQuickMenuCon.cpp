/*
 * Fills a small menu for one other player and carries out its buttons. SetTopQuickMenu stores the
 * target in clickable, which the button handlers and the two refreshing methods read later; until
 * then it is null and they do nothing, except ClickInfo, which needs no target. News about the
 * party or about people redraws the party or block caption without a new click on the target.
 * Before acting, ClickParty and ClickAlliance test again what the menu showed, since it may have
 * changed in the meantime.
 */
#include "ui/older/social/TopQuickMenuCon.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/AppliedStates.h"
#include "game/records/SocialRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/ClanText.h"
#include "game/texts/PlayerText.h"
#include "map/MapManage.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/OlderWindows.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/social/InteractUser.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(TopQuickMenuCon, Component,
          FIELDS(Image_MunpaBg, Button_Type2_Quick_Alliance, Button_Type2_Quick_Party, Image_MunpaIcon, Text_NickName,
                 Text_NoMunPaNickName, Text_MunpaName, Text_Block, Image_Party, Text_Party),
          ACTIONS(ClickAlliance, ClickFriend, ClickParty, ClickBlock, ClickWhisper, ClickInfo))

namespace {
void Tell(const char* key) {
    OlderNotice(GameMain::GetAutoTranslate(key));
}
bool HasClan(const PC& player) {
    return ClanOf(&player) != 0;
}
bool ChoosesFriends(const PC& player) {
    // HasClan has to come first, as munpaInfo is read only for a player with a clan.
    return HasClan(player) && MayInClan(MunpaMemberClass{player.munpaInfo->iClass}, ClanRight::ChooseFriends);
}
} // namespace

bool TopQuickMenuCon::CanAlly() const {
    constexpr int Map = 2, Place = 5; // only here this menu offers an alliance; today's content has no such map
    const Ref<PC> me = OwnCharacter();
    // The order matters: both players are tested for null before ChoosesFriends takes them by
    // reference.
    return Game().MyMapIndex == Map && Game().MyMapNum == Place && me && ChoosesFriends(*me) && clickable &&
           ChoosesFriends(*clickable);
}

void TopQuickMenuCon::SetTopQuickMenu(const Ref<PC>& target) {
    // Must be set before CanAlly, SetBlockUser and SetParty are called below, because they read
    // the target from here.
    clickable = target;
    // Sides count only on a castle map, and only for a target that belongs to a team there;
    // anywhere else nobody is an enemy and the party button stays.
    const bool isEnemy = IsOnMap(enum_MapType::CastleMap) && target->castleTeamUnique != 0 && !target->isOurSide;
    // Hidden first, so that the early return and a target without a clan leave no button from the
    // previous target.
    ShowPart(Button_Type2_Quick_Alliance, false);
    ShowPart(Button_Type2_Quick_Party, !isEnemy && !Game().bInvisibleMode);
    if (Game().bInvisibleMode) return; // in this mode names stay hidden, so the texts below aren't filled
    const bool hasClan = HasClan(*target);
    ShowPart(Image_MunpaBg, hasClan);
    // Players with and without a clan have separate name labels. Only the label in use is filled
    // below.
    ShowPart(Text_NoMunPaNickName, !hasClan);
    if (hasClan) {
        ShowPart(Button_Type2_Quick_Alliance, CanAlly());
        Text_NickName->SetText(PlayerText(target->GetName()));
        Text_MunpaName->SetText(ClanText(target->munpaInfo->MunpaName));
        PlayerLists::ShowClanMark(Image_MunpaIcon, NumberOfMark(target->munpaInfo->MunpaSymbolInfo));
    } else {
        Text_NoMunPaNickName->SetText(PlayerText(target->GetName()));
    }
    SetBlockUser();
    SetParty();
}

void TopQuickMenuCon::SetParty() {
    // News can arrive before any target was chosen, hence the test.
    if (clickable) ShowPartyChance(Text_Party, PartyChanceWith(clickable->GetName()));
}

void TopQuickMenuCon::SetBlockUser() {
    if (!clickable) return;
    Text_Block->SetText(Game().IsBlockedPlayer(clickable->GetName())
                            ? GameMain::GetAutoTranslate("TopQuickMenuCon.SetBlockUser.126.35")
                            : GameMain::GetAutoTranslate("TopQuickMenuCon.SetBlockUser.128.35"));
}

static bool Follows(Refresh what, void (TopQuickMenuCon::*show)()) {
    // The menu is looked up at each piece of news, not captured, because this registration runs at
    // program start, when no screen exists yet. Each step of the way may still be null.
    return News::Hears(what, [show] {
        const Ref<PlayUIManager>& older = Game().PlayUIManager_;
        const Ref<MainUIContainer> screen = older ? older->MainUIContainer_ : nullptr;
        if (screen && screen->TopQuickMenuCon_) ((*screen->TopQuickMenuCon_).*show)();
    });
}
// The array only keeps the initialisers running; its values aren't read here.
static const bool olderMenuFollows[] = {Follows(Refresh::Party, &TopQuickMenuCon::SetParty),
                                        Follows(Refresh::People, &TopQuickMenuCon::SetBlockUser)};

void TopQuickMenuCon::ClickFriend() {
    if (!clickable || PlayUIManager::ServerControl_Under_Maintenance(ServerControl::Friend)) return;
    const std::string name = clickable->GetName();
    // The player can't befriend himself, so his own name gets a notice and no request.
    if (IsOwnName(name))
        Tell("TopQuickMenuCon.ClickFriend.148.78");
    else
        Game().networkMain->FriendOrAlert(name, ToInt(enum_FriendOrAlert::RequestFriend));
}

void TopQuickMenuCon::ClickParty() {
    if (!clickable) return;
    const std::string name = clickable->GetName();
    if (PartyChanceWith(name) == PartyChance::HasRoom) // he stands there, so his number tells who he is
        return Game().networkMain->Party(clickable->unique, PartyAction::Invite);
    // In the other cases the request goes by name, with texts for its outcome.
    InviteToParty(name, "TopQuickMenuCon.ClickParty.165.81", "TopQuickMenuCon.ClickParty.176.77");
}

void TopQuickMenuCon::ClickBlock() {
    if (!clickable || PlayUIManager::ServerControl_Under_Maintenance(ServerControl::Block)) return;
    StrageClass_InteractUser_Block(clickable->GetName()).ClickButton();
}

void TopQuickMenuCon::ClickWhisper() {
    if (clickable) Game().networkMain->SendGetWhisperUnique(clickable->GetName());
}

void TopQuickMenuCon::ClickInfo() {
    Tell("TopQuickMenuCon.ClickInfo.206.70");
}

// Proposes an alliance after a chain of refusals, of which only the first that applies is told.
// The number of allies is tested first, then the standing between the clans, then the pause since
// the last proposal. The pause belongs to the menu, so it also holds back a proposal to a
// different clan.
void TopQuickMenuCon::ClickAlliance() {
    // this menu makes no more alliances than these; the clan's own window allows Limits::Allies
    constexpr int MostAllies = 4;
    constexpr float Pause = 10;
    // CanAlly also guarantees that the target exists and has a clan, which the lines below read
    // without a test.
    if (PlayUIManager::ServerControl_Under_Maintenance(ServerControl::Alliance) || !CanAlly()) return;
    const ClanStanding standing = StandingOfClan(clickable->munpaInfo->MunpaUnique);
    // With three allies a fourth can still be proposed; with four this stops it.
    if (Game().dicAllianceMunpaData.Count() >= MostAllies)
        Tell("TopQuickMenuCon.ClickAlliance.84.74");
    else if (standing == ClanStanding::Enemy)
        Tell("TopQuickMenuCon.ClickAlliance.91.74");
    else if (standing == ClanStanding::Ally)
        Tell("TopQuickMenuCon.ClickAlliance.98.74");
    else if (Clock::RealTime() < fRefreshTime)
        OlderToast("TopQuickMenuCon.ClickAlliance.110.73");
    else if (Game().networkMain->MunpaAlliance(0, AllianceRequest::Propose, clickable->munpaInfo->MunpaName))
        fRefreshTime = Clock::RealTime() + Pause;
}
