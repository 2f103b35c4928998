/*
 * Fills a scrolling list of hunted players page by page and lets the player warp to one of them.
 * Open empties the list and asks for page 1; GetServerData merges each page that comes into a
 * dictionary by character id and derives the row order from it. SetListItem paints a row from
 * these two and, near the end of what has come, calls AskForMore. CurPage and ReadyPage steer
 * this: while they are equal no request is under way, and while they differ no further one is
 * sent.
 */
#include "ui/social/PVPBookCon_MadChase.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_PVP_MadChase, ListItem,
          FIELDS(Image_Job, Image_Munpa, Image_Button, Text_Name, Text_Munpa_Name, Text_Kill, Text_Death, Text_State,
                 Text_ExpectReward),
          ACTIONS(ClickChase))
COMPONENT(PVPBookCon_MadChase, UICon, FIELDS(_infinitScroll, BackGround_NonHasTarget), ACTIONS())

ServerHaksalPlayerInfo::ServerHaksalPlayerInfo(const stServerHaksalPlayerInfo& player)
    : _ui32CharUnique(player._ui32CharUnique),
      KillCount(static_cast<uint32_t>(HuntedDetail::Kills.In(player._ui32KillDeath))),
      DeathCount(static_cast<uint32_t>(HuntedDetail::Deaths.In(player._ui32KillDeath))),
      job(JobNumbered(HuntedDetail::Job.In(player._ui32Detail))),
      IsOnline(HuntedDetail::IsOnline.In(player._ui32Detail) != 0), Name(player._wcName),
      GuildName(player._wcGuildName), _ui32LastOnlineTime(player._ui32LastLoginTime),
      _ui32ExpectReward(player._ui32ExpectReward), GuildImage(HuntedDetail::Mark.In(player._ui32Detail)) {}

static std::string NotThere(uint32_t) { // the player himself, whom the server doesn't count as there
    return Words("SYSTEM.DISCONNECT.STATE");
}
void ListItem_PVP_MadChase::Set(const ServerHaksalPlayerInfo& player) {
    // ClickChase has nothing but this id to tell whom the row shows, so it must change together
    // with the texts.
    uiDataKey = player._ui32CharUnique;
    PlayerLists::ShowJob(Image_Job, player.job);
    Text_Munpa_Name->SetText(PlayerLists::ClanOr(!player.GuildName.empty(), player.GuildName));
    Text_Kill->SetText(ScoreText(player.KillCount));
    Text_Death->SetText(ScoreText(player.DeathCount));
    PlayerLists::ShowClanMark(Image_Munpa, player.GuildImage);
    const bool isOwn = uiDataKey == Game()._PlayData->CharUnique;
    SetUsable(Image_Button, !isOwn);
    SetWhyDead(Image_Button, Words("UI.PVPBOOK.CANT.WARP.SELF"));
    PlayerLists::ShowPerson({player.Name, player.IsOnline, player._ui32LastOnlineTime}, Text_Name, Text_State,
                            {"SYSTEM.CONNECT.STATE", isOwn ? NotThere : AgoText});
    Text_ExpectReward->SetText(BountyText(player._ui32ExpectReward));
}

void ListItem_PVP_MadChase::ClickChase() {
    if (uiDataKey == Game()._PlayData->CharUnique) return ToastWords("UI.PVPBOOK.CANT.WARP.SELF");
    if (!Game().MayWarp()) return;
    // The id is copied when the question is put, so the answer still concerns the same player if
    // the row has been filled with another one meanwhile.
    const auto answer = [unique = uiDataKey](bool confirm) {
        if (confirm) Game().networkMain->WarpToChaos(unique);
    };
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, answer,
        {.Content = GameMain::GetTranslationFile("UI.PVPBOOK.WARP.CONFIRM", "<NAME>", Text_Name->GetText()),
         .Title = Words("UI.BloodGuest.KillLog.GwangsaljaTrack.Button")});
}

// --- The list

void PVPBookCon_MadChase::Open() {
    UICon::Open();
    // The hint that there is nobody stays hidden until page 1 has come and proved empty.
    ShowPart(BackGround_NonHasTarget, false);
    _infinitScroll->ScrollListSet(0);
    // Making both equal also drops a request still under way, which would otherwise block
    // AskForMore below. From 0 and 0 it asks for page 1.
    CurPage = ReadyPage = 0;
    IsEndPage = false;
    AskForMore();
}

void PVPBookCon_MadChase::GetServerData(int Page, std::span<const stServerHaksalPlayerInfo> serverHaksalPlayerInfos) {
    if (Page < 1) Log::Error("PageNum Error{}", Page);
    // A page that was asked for before the list was opened anew mustn't leave a gap.
    if (!Object().ActiveInHierarchy() || Page > CurPage + 1) return;
    // Levelling both ends the wait: after page 2 they are 2 and 2, and the next request is for
    // page 3.
    CurPage = ReadyPage = Page;
    if (Page == 1) Dic_ServerHaksalPlayerInfo.Clear();
    for (const stServerHaksalPlayerInfo& player : serverHaksalPlayerInfos) {
        // An id of 0 is an unfilled place and marks the last page. A page without one leaves
        // IsEndPage false, so one more page will be asked for.
        if (player._ui32CharUnique == 0)
            IsEndPage = true;
        else
            Dic_ServerHaksalPlayerInfo.Set(player._ui32CharUnique, std::make_shared<ServerHaksalPlayerInfo>(player));
    }
    // Rows go from index to id to data. A player who comes again on a later page shares his key,
    // so the count can be lower than the number of entries received.
    Lst_ServerHaksalPlayerInfo = Dic_ServerHaksalPlayerInfo.Keys();
    const int count = Lst_ServerHaksalPlayerInfo.Count();
    // Later pages come while the player scrolls, so they change just the count instead of setting
    // the list anew.
    if (Page != 1) return _infinitScroll->ChangeDataCnt(count);
    ShowPart(BackGround_NonHasTarget, count == 0);
    _infinitScroll->ScrollListSet(count);
}

void PVPBookCon_MadChase::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_PVP_MadChase>();
    constexpr int BeforeNextPage = 9; // a page has ten rows, and the next one is requested near its end
    const bool isThere = row && Lst_ServerHaksalPlayerInfo.Has(listArr);
    ShowPart(listItem, isThere);
    if (!isThere) return;
    row->Set(*Dic_ServerHaksalPlayerInfo[Lst_ServerHaksalPlayerInfo[listArr]]);
    // With page 1 this is index 9, the last of ten rows; with page 2 it is 18, the last but one of
    // twenty. ListEndReached asks as well, and AskForMore ignores whichever call comes second.
    if (listArr == CurPage * BeforeNextPage) AskForMore();
}
void PVPBookCon_MadChase::AskForMore() {
    if (CurPage != ReadyPage || IsEndPage) return;
    // Raised before asking, because the request reads its page number from here. From 1 and 1 it
    // goes to 1 and 2; the answer makes it 2 and 2, a failure 1 and 1 again.
    ++ReadyPage;
    Requests::Ask(
        *this, [this] { Game().networkMain->GetWorldChaosList(ReadyPage); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) ReadyPage = CurPage; // so that the end of the list can ask again
        });
}
