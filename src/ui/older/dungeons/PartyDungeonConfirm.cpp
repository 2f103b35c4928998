/*
 * Fills a row for each member of the party and lets the leader start the called dungeon while the
 * others switch their readiness. Two sources feed the same rows: news of the party bring names,
 * jobs and bars, while the dungeon packet brings levels, the right to enter and readiness.
 * SetDunsoenInfo works out bPossible and bReady from that packet, and ButtonUpdate draws the
 * button from them. Presses send requests and change no state here; the next packet does.
 * Game().PartyDungeonIndex links the parts: the packet sets it, the press sends it, and 0 hides
 * the window.
 */
#include "ui/older/dungeons/PartyDungeonConfirm.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "protocol/Social.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/social/PlayerLists.h"
#include "world/FieldNews.h"
#include "world/LifeBars.h"

COMPONENT(PartyDungeonConfirm, Component,
          FIELDS(PartyList, Contents, ReadyButton, ReadyButtonText, Text_Dungeon, PartyDungeonInfoButton),
          ACTIONS(ReadyButtonClick, ExitButtonClick, OpenInfo, CloseInfo))
COMPONENT(PartyDungeonMember_ListItem, Component,
          FIELDS(NameText, JobImage, HpImage, MpImage, LevelText, StateText, ReadyCheckBox, WaitingText), ACTIONS())

Ref<PartyDungeonConfirm> PartyDungeonConfirm::OfScreen() {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    return older ? older->PartyDungeonConfirm_ : nullptr;
}
// The contents come back with each showing, even if CloseInfo had hidden them before.
void PartyDungeonConfirm::Enabled() {
    ShowPart(PartyDungeonInfoButton, true);
    ShowPart(Contents, true);
}
void PartyDungeonConfirm::Disabled() {
    ShowPart(PartyDungeonInfoButton, false);
    ShowPart(Contents, false);
}
void PartyDungeonConfirm::OpenInfo() {
    ShowPart(Contents, true);
}
// Hides the contents but not the component or its info button, so the rows go on following the
// news while they are closed.
void PartyDungeonConfirm::CloseInfo() {
    ShowPart(Contents, false);
}

// --- Whether the party can begin

void PartyDungeonConfirm::SetDunsoenInfo(const SP_PARTYDUNGEON& packet) {
    constexpr int Easy = 1; // the difficulty that parties of the older screen play
    Game().PartyDungeonIndex = packet.iPartyDungeonIndex;
    // These two kinds of call open the contents again if the player has closed them; other
    // packets, such as a change of readiness, leave them as they are.
    if (packet.iType == DungeonCall::HasBegun || packet.iType == DungeonCall::Called) ShowPart(Contents, true);
    const int ticket = TextDataHolder::GetTextData_Define()._i32Party_Dungeon_TicketID;
    if (const auto* dungeon = TextDataHolder::GetTextData_PartyDungeon().Find(packet.iPartyDungeonIndex, Easy))
        Text_Dungeon->SetText(
            ReplaceAll(ReplaceAll(ReplaceAll(Words("UI.PARTYDUNGEON.CHECK"), "<NAME>", dungeon->strBoss_Name),
                                  "<COUNT>", PiecesInText(dungeon->iNeed_TicketCount)),
                       "<HELD>", PiecesInText(Game().CountToSpend(ticket))));
    // Starts as true, and a single member can turn it false for good: with the second of three not
    // ready, true, false and true give false.
    bPossible = true;
    const int places = std::min<int>(PartyList.Count(), packet.stMemberInfo.size());
    for (int i = 0; i < places; ++i) {
        const stDungeonMemberInfo& member = packet.stMemberInfo[i];
        // An empty place has the number 0. It must not count as a member who can't come, or a
        // party with free places could never start.
        if (member.dwCharunique == 0) continue;
        const bool isOwn = member.dwCharunique == Game()._PlayData->CharUnique;
        bPossible &= member.CanCome() && (member.IsReady() || isOwn); // the leader needn't be ready: he starts it
        // Stays as it was when the packet doesn't list the player.
        if (isOwn) bReady = member.IsReady();
        PartyList[i]->SetPartyMemberInfo(member);
    }
    ButtonUpdate();
}

// Reads bPossible and bReady, so it has to run after both are up to date. bPossible matters to the
// leader alone; the others can press at any time, and the caption tells what the press will do.
void PartyDungeonConfirm::ButtonUpdate() {
    const auto show = [this](const char* text, const char* sprite, bool isUsable) {
        ReadyButtonText->SetText(Words(text));
        SetUsable(ReadyButton, isUsable, sprite);
    };
    if (Game().PartyState_ == PartyState::PartyLeader)
        show("UI.DUNGEON.JOINING", ButtonPicture::OlderLit, bPossible);
    else if (bReady)
        show("SYSTEM.BASE.READY_CANCEL", ButtonPicture::OlderGolden, true);
    else
        show("SYSTEM.BASE.READY", ButtonPicture::OlderLit, true);
}
// bReady isn't switched here. While it is false, a press sends Ready, and the caption changes once
// SetDunsoenInfo receives a packet in which the player is ready.
void PartyDungeonConfirm::ReadyButtonClick() {
    if (Game().PartyState_ == PartyState::None) return;
    const auto send = [](int call) { Game().networkMain->SendPartyDungeon(call, Game().PartyDungeonIndex); };
    if (Game().PartyState_ == PartyState::PartyLeader) return send(DungeonCall::Start);
    send(bReady ? DungeonCall::NotReady : DungeonCall::Ready);
}
void PartyDungeonConfirm::ExitButtonClick() {
    Game().networkMain->Party(Game()._PlayData->CharUnique, PartyAction::Leave);
}

// Nobody has called the party to a dungeon since it got another leader or has ended.
static const bool checkEndsWithCall = News::Hears(Refresh::Party, [] {
    // News of the party that come during a check find an index other than 0 and leave the window
    // open.
    if (Game().PartyDungeonIndex == 0) ShowPart(PartyDungeonConfirm::OfScreen(), false);
});

// --- The members

static const int checkListsParty = FieldNews::PartyListed.Add([](std::span<const PartyMemberInfo> members) {
    if (const auto check = PartyDungeonConfirm::OfScreen()) check->SetPartyMemberInfo(members);
});
// The constant is there for its initializer, which adds the listener.
static const int checkShowsLife = FieldNews::PartyLifeChanged.Add([](const PartyMember& member) {
    const auto check = PartyDungeonConfirm::OfScreen();
    if (!check) return;
    // Member numbers begin with 1 and rows with 0, so member 3 is in row 2. A number without a row
    // is skipped.
    const int place = member.MemberNum - 1;
    if (!check->PartyList.Has(place)) return;
    PartyDungeonMember_ListItem& row = *check->PartyList[place];
    row.ShowName(member.name);
    // These values are passed on unscaled, unlike those of PartyMemberInfo, which come in
    // hundredths.
    row.SetPartyInfo(PartyNews::Life, member.HP);
    row.SetPartyInfo(PartyNews::Mana, member.MP);
});

// Goes through the rows and not the members, so that rows beyond the end of the party are hidden
// too. An empty place hides its own row without moving up the later ones; otherwise the rows would
// no longer match the member numbers.
void PartyDungeonConfirm::SetPartyMemberInfo(std::span<const PartyMemberInfo> members) {
    for (int i = 0; i < PartyList.Count(); ++i) {
        const bool isThere = i < static_cast<int>(members.size()) && members[i].charunique != 0;
        if (isThere) PartyList[i]->SetPartyMemberInfo(members[i]);
        ShowPart(PartyList[i], isThere);
    }
}

// Leaves name, job and bars alone; they come through the other overload, so a row is complete
// after both have run.
void PartyDungeonMember_ListItem::SetPartyMemberInfo(const stDungeonMemberInfo& member) {
    LevelText->SetText(NamedText(Words("SYSTEM.BASE.LEVEL"), LevelOfPlayerText(member.iLevel, PlayerLevel::Named)));
    StateText->SetText(Words(member.CanCome() ? "UI.DUNGEON.JOIN_POSSIBLE" : "UI.DUNGEON.JOIN.IMPOSSIBLE"));
    ShowPart(ReadyCheckBox, member.IsReady());
    ShowPart(WaitingText, !member.IsReady());
}
void PartyDungeonMember_ListItem::SetPartyMemberInfo(const PartyMemberInfo& member) {
    // Must be set before ShowName, which builds the name's text from it.
    character = member.charunique;
    PlayerLists::ShowJob(JobImage, static_cast<PCJob>(member.charJob));
    ShowName(member.name.Text());
    constexpr float Hundredth = 0.01f;
    // 75 becomes 0.75, as the bars need it.
    SetPartyInfo(PartyNews::Life, static_cast<float>(member.fHp) * Hundredth);
    SetPartyInfo(PartyNews::Mana, static_cast<float>(member.fMp) * Hundredth);
}
void PartyDungeonMember_ListItem::ShowName(const std::string& name) {
    NameText->SetText(MemberText(character, name, MembersOn::Lists));
}
void PartyDungeonMember_ListItem::SetPartyInfo(int type, float fValue) {
    if (type == PartyNews::Life) FillMemberLife(HpImage, fValue);
    if (type == PartyNews::Mana) FillEnergyBar(MpImage, fValue);
}
