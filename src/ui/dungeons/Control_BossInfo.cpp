// The details of a boss in a party dungeon, and the room in which the party's members say whether they are ready.
#include "ui/dungeons/Control_Dungeon_Party.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "protocol/Limits.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/hud/PartyQuestion.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"
#include "ui/older/PlayUIManager.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Control_BossInfo, Component,
          FIELDS(Text_Difficulty, Text_Stage_Name, Text_Stage_Goal, list_Stage_Info, list_ItemIcon, Text_Need_MyungHo,
                 Text_Stage_Time, Text_ItemInfoTopName),
          ACTIONS(ClickDifficulty, ClickStart, ItemInfoOpen))
COMPONENT(ListItem_PartyPlayer, Component,
          FIELDS(text_PlayerMyungHo, text_PlayerName, text_PlayerMunPa, text_PlayerState, image_ResponsFill,
                 image_BanPaIcon, Gauge),
          ACTIONS())
COMPONENT(Control_CreatePartyDungeon, UICon, FIELDS(Boss, Button_Start, list_PartyPlayer), ACTIONS(StartPartyDungeon))

// --- The boss

static bool LeadsParty() {
    return Game().PartyState_ == PartyState::PartyLeader;
}
static bool MayBegin() { // only the leader of a party, or a player without a party
    return LeadsParty() || Game().dicPartyMember.Empty();
}

// Keeps the dungeon and changes the difficulty alone. If the table has no such pair, the window
// stays as it is.
void Control_BossInfo::ClickDifficulty(int difficulty) {
    BossInfoSet(iDungeonIndex, difficulty);
}

void Control_BossInfo::BossInfoSet(int _dIndex, int _difficulty) {
    // The row is looked up before a field is written. An unknown pair thus leaves index,
    // difficulty and reward group matching each other, which ClickStart and ItemInfoOpen rely on.
    const auto* dungeon = TextDataHolder::GetTextData_PartyDungeon().Find(_dIndex, _difficulty);
    if (!dungeon) return;
    iDungeonIndex = _dIndex;
    iDifficulty = _difficulty;
    iGroupID = dungeon->iRewardGroupID;
    // Tabs are counted from 0 but difficulties from Easiest, so the easiest one marks the first
    // tab.
    PaintTabs(Text_Difficulty, List<Ref<SceneObject>>(), iDifficulty - Easiest);
    const Ref<PC> me = OwnCharacter();
    Text_Need_MyungHo->SetText(GameNames::GetMyungho(dungeon->iNeed_MyungHo));
    // Without an own character the title counts as missing, and the need is painted as not met.
    const bool hasTitle = me && TitlesOfLevels::Reaches(me->myunghoindex, dungeon->iNeed_MyungHo);
    TextColours::PaintNeed(Text_Need_MyungHo, hasTitle);
    // The table holds seconds and the text wants whole minutes: 600 becomes 10, and 90 becomes 1
    // because the division drops the rest.
    Text_Stage_Time->SetText(GameMain::GetTranslationFile("UI.PartyDungeon.StageGoal", "<MINUTE>",
                                                          std::to_string(dungeon->iStage_Time / 60)));
    for (int i = 0; i < list_Stage_Info.Count(); ++i) {
        const bool isStage = i < dungeon->iStage_Count;
        ShowPart(list_Stage_Info[i], isStage);
        if (!isStage) continue;
        Text_Stage_Name[i]->SetText(GameMain::GetTranslationFile("UI.PartyDungeon.StageName", {"<NUM>", "<STAGE_NAME>"},
                                                                 {StageText(i + 1), dungeon->strStage_Name[i]}));
        Text_Stage_Goal[i]->SetText(dungeon->strStage_Goal[i]);
    }
    ShowRewards(*dungeon);
}
void Control_BossInfo::ShowRewards(const _TextData_PartyDungeon& dungeon) {
    const List<ClearReward> rewards = dungeon.Rewards();
    // A reward with item 0 names no item and isn't looked up. An unknown item is merely logged
    // here; the whole list is still passed on below.
    for (const ClearReward& reward : rewards)
        if (reward.Item != 0 && !TextDataHolder::GetTextData_ItemInfo().Find(reward.Item))
            Log::Info("정벌 보상이 ItemInfo 문서에 없어요");
    const int shown = ShowRewardItems(list_ItemIcon, RewardThings::ForClearing(rewards));
    // The heading takes its name from the first icon. There is no name to take if no icon is shown
    // or if the first one stands for something without an item row.
    const _TextData_ItemInfo_New* first = shown > 0 ? list_ItemIcon[0]->itemInfo : nullptr;
    if (first) Text_ItemInfoTopName->SetText(first->GetName(list_ItemIcon[0]->boundType));
}
void Control_BossInfo::ItemInfoOpen() {
    // iGroupID comes from the last dungeon that BossInfoSet found, so the list matches the boss on
    // display.
    UIManager::instance->Confirm_DropItem(iGroupID);
}

// The older screen has its own check for party members. Its request names no difficulty, so it is for the first one.
static bool HasOlderCheck(int difficulty) {
    // The pointers are tested from the outside in, since the older screen may not exist and may
    // lack the check.
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    return difficulty == Control_BossInfo::Easiest && Game().isOlderScreen && older && older->PartyDungeonConfirm_;
}

// Past the first line the player either leads a party or has none. Without a party, or where the
// older check doesn't apply, PartyDungeon_Setting is sent with the difficulty. A leader on the
// older screen at the easiest difficulty takes the other request.
void Control_BossInfo::ClickStart() {
    if (!MayBegin()) return ToastWords("SYSTEM.ERROR.PartyDungeon.OnlyReaderStart");
    if (!LeadsParty() || !HasOlderCheck(iDifficulty))
        return Game().networkMain->PartyDungeon_Setting(iDungeonIndex, iDifficulty);
    UIManager::instance->UIClose(enum_UICon::UICon_Dungeon); // this window would cover the check
    Game().networkMain->SendPartyDungeon(DungeonCall::Start, iDungeonIndex);
}

// --- The room in which the party gets ready

void Control_CreatePartyDungeon::Open(const _TextData_PartyDungeon& dungeon, int tickets) {
    UICon::Open();
    ClosesByBackKey();
    Boss->Show(dungeon, tickets);
    TextColours::SetTextColor(enum_TextColor::Yellow, Boss->text_BossName); // like the chosen boss in the list
    // From here on, hiding the room counts as giving up: Disabled reads this flag to decide
    // whether to send the cancellation.
    isGathering = true;
}
// Leaves isGathering set, so closing the room this way makes Disabled cancel the gathering. End is
// the way to close it without cancelling.
void Control_CreatePartyDungeon::Close() {
    Object().SetActive(false);
}
void Control_CreatePartyDungeon::End() {
    // The flag must fall before the object is hidden, or Disabled would still find it set and
    // cancel a gathering that has already ended.
    isGathering = false;
    Object().SetActive(false);
}
// Leaving the room in any way cancels the gathering, so that no member waits in vain.
void Control_CreatePartyDungeon::Disabled() {
    if (isGathering) Game().networkMain->PartyDungeon_Cancle();
    isGathering = false;
    Object().SetActive(false); // stays closed when a window around it is shown again
}
void Control_CreatePartyDungeon::StartPartyDungeon() {
    Game().networkMain->PartyDungeon_Start();
}
void Control_CreatePartyDungeon::PlayerSetting(const SP_PARTY_DUNGEON_SETTING& party) {
    for (int i = 0; i < list_PartyPlayer.Count(); ++i) {
        // Has comes first because the list can be shorter than the rows. A place whose number is 0
        // is empty, and its row is hidden.
        const bool isThere = party.sPartyDungeonMemberInfo.Has(i) && party.sPartyDungeonMemberInfo[i].dwCharunique != 0;
        ShowPart(list_PartyPlayer[i], isThere);
        if (!isThere) continue;
        ListItem_PartyPlayer& row = *list_PartyPlayer[i];
        // Setting resets IsReady, so it must run before the state is set; afterwards it would undo
        // the leader's readiness.
        row.Setting(party.sPartyDungeonMemberInfo[i]);
        // The first place is taken as the leader's, so the order of the list matters here.
        if (i == 0) // the leader doesn't have to answer
            row.StateSetting(ReadyAnswer::Ready);
        else
            row.Wait(Limits::SecondsToAnswer);
    }
    LightStart();
}
void Control_CreatePartyDungeon::LightStart() {
    bool isReady = true;
    // Hidden rows count as ready, so empty places don't hold up the start. With a leader and two
    // members of whom one has answered yes, the button stays dark; with the leader alone it is lit
    // at once.
    for (const Ref<ListItem_PartyPlayer>& row : list_PartyPlayer) isReady &= !IsShown(row) || row->IsReady;
    SetLit(Button_Start, isReady);
}
void Control_CreatePartyDungeon::PlayerStateSetting(int result, uint32_t playerUnique) {
    // Hidden rows are skipped because they can still carry the number of a player from an earlier
    // list.
    for (const Ref<ListItem_PartyPlayer>& row : list_PartyPlayer)
        if (IsShown(row) && row->i32PlayerUnique == playerUnique) row->StateSetting(result);
    LightStart();
}

// --- A member in the room

static Ref<PC> CharacterOf(const PartyDungeonMemberInfo& member) { // null when he is too far away
    const Ref<PC> own = OwnCharacter();
    // The own character is recognised by name and needs no search. Others are found in two steps:
    // the party list gives the number on the field, and that gives the living object, so a player
    // absent from either has no character here.
    if (own && own->userName == member.charName.Text()) return own;
    const auto known = Game().dicPartyMember.Get(member.dwCharunique);
    return known ? Game()._FieldObjectManage->liveFieldDic.Get(known->uFieldUnique).As<PC>() : nullptr;
}

void ListItem_PartyPlayer::Setting(const PartyDungeonMemberInfo& member) {
    const Ref<PC> player = CharacterOf(member);
    const std::string clan = member.munpaName.Text();
    i32PlayerUnique = member.dwCharunique;
    IsReady = false;
    const int title = player ? player->myunghoindex : 0; // nobody knows that of a member who is too far away
    text_PlayerMyungHo->SetText(title != 0 ? GameNames::GetMyungho(title) : "");
    text_PlayerName->SetText(MemberText(member.dwCharunique, member.charName.Text(), MembersOn::Lists));
    text_PlayerMunPa->SetText(ClanText(clan));
    // Without a clan the mark is forced to 0, whatever icon number came along.
    PlayerLists::ShowClanMark(image_BanPaIcon, clan.empty() ? 0 : member.imunpaIconIDX);
    text_PlayerState->SetText(Words("UI.PartyDungeon.Waiting"));
    TextColours::SetTextColor(enum_TextColor::White, text_PlayerState);
    // A member whose character isn't at hand is painted as neutral.
    PlayerLists::PaintSide(text_PlayerMunPa, player ? player->partisan_2914K : PCPartisan_2914K::Neutrality);
}
void ListItem_PartyPlayer::StateSetting(int state) {
    using namespace ReadyAnswer;
    // An answer ends the countdown, which would otherwise go on filling the gauge beside the
    // result.
    Stop(corTime);
    WaitSliderInit();
    // A value outside the known answers still takes the gauge away, but text, colour and IsReady
    // keep their former state. Within the range, whatever is neither Ready nor HasLeft is shown as
    // a rejection.
    if (state < Ready || state > LastRefusal) return;
    IsReady = state == Ready;
    text_PlayerState->SetText(Words(state == Ready     ? "UI.PartyDungeon.Reday"
                                    : state == HasLeft ? "UI.PartyDungeon.PartyOut"
                                                       : "UI.PartyDungeon.Reject"));
    TextColours::SetTextColor(state == Ready ? enum_TextColor::Green : enum_TextColor::Red, text_PlayerState);
}
void ListItem_PartyPlayer::WaitSliderInit() {
    image_ResponsFill->SetFillAmount(0);
    ShowPart(Gauge, false);
}
void ListItem_PartyPlayer::Wait(float seconds) {
    // A countdown still running from an earlier call would fill the same image as the new one.
    Stop(corTime);
    ShowPart(Gauge, true);
    Start(corTime, PartyDungeonJoinWait(seconds));
}
Routine ListItem_PartyPlayer::PartyDungeonJoinWait(float ftime) {
    co_await ShowTimeToAnswer(image_ResponsFill, ftime);
    // When the time runs out, just the gauge goes. IsReady stays false, so the start button
    // remains dark until an answer arrives through PlayerStateSetting.
    WaitSliderInit();
}
