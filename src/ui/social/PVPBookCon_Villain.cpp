/*
 * Lists the villains by rank, with the player's own row apart, and offers a warp to one of them
 * for a price. The list lives in PlayData, so opening the window again can show it without a
 * request. Open asks for a new one when the old is out of date or empty; ReceiveList ends the
 * waiting, and UpdateList paints whatever PlayData holds.
 */
#include "ui/social/PVPBookCon_Villain.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/SocialRecords.h"
#include "game/rules/Beside.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/social/ListItem_Friend.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Villain, ListItem,
          FIELDS(OwnGround, Text_Rank, Text_Job, Text_Name, Text_Munpa, Text_Login, Tracked_Button),
          ACTIONS(ClickTracked))
COMPONENT(PVPBookCon_Villain, UICon, FIELDS(_MyInfo, _infinitScroll, _Obj_ListNone, _LodingObject), ACTIONS())

// --- A row

void ListItem_Villain::Set(const std::shared_ptr<VillainData>& VillainRecord) {
    // Kept for ClickTracked. The player's own row holds null instead, which makes a click there do
    // nothing.
    _VillainRecord = VillainRecord;
    const VillainData& villain = *VillainRecord;
    PlayerLists::MarkOwn(OwnGround, {.Character = villain._dwCharunique});
    PlayerLists::ShowPlace(Text_Rank, villain._Rank);
    Text_Job->SetText(Game().GetJobString(villain._i32JobCode));
    Text_Munpa->SetText(PlayerLists::ClanOr(villain._ui32MunpaUnique != 0, villain._wMunpaName));
    ShowWho(villain._wUserNickName, villain._bIsPlay, villain._dwLastLoginTimeStamp);
    // The player can't track himself, so the button is hidden in his row; for others it stays
    // visible but is out of use while they are offline.
    ShowPart(Tracked_Button, villain._dwCharunique != Game()._PlayData->CharUnique);
    SetUsable(Tracked_Button, villain._bIsPlay);
}
void ListItem_Villain::ShowWho(const std::string& name, bool isThere, uint32_t logout) {
    PlayerLists::ShowPerson({name, isThere, logout}, Text_Name, Text_Login,
                            {"UI.ListItem.Friend.Online", ListItem_Friend::GetLogoutPassedTime});
}
void ListItem_Villain::Set() {
    _VillainRecord = nullptr;
    PlayerLists::ShowPlace(Text_Rank, Game()._PlayData->_MyVillainRank);
    // Without a character in the world, name and job keep the texts they had.
    if (const Ref<PC> own = OwnCharacter()) {
        ShowWho(own->userName, true, 0);
        Text_Job->SetText(Game().GetJobString(ToInt(own->Job())));
    }
    Text_Munpa->SetText(PlayerLists::OwnClan());
    ShowPart(Tracked_Button, false);
}

void ListItem_Villain::ClickTracked() {
    // The order matters: WalksToPlayer comes last, so it isn't tried without a record or where
    // warping isn't allowed. If it returns true, the paid warp isn't offered.
    if (!_VillainRecord || !Game().MayWarp() || WalksToPlayer(_VillainRecord->_wUserNickName)) return;
    const auto answer = [unique = _VillainRecord->_dwCharunique](bool confirm) {
        if (confirm) Game().networkMain->SendVillainWarp(unique);
    };
    UIManager::instance->ConfirmWin_Cost_Ex(
        {.Label = Words("ListItem_Villain.ClickTracked.137.51"),
         .Cost = CP_VILLAIN_WARP::Price,
         .Currency = enum_CostType::TotalDia},
        answer, Words("ListItem_Villain.ClickTracked.133.31"),
        "[" + PlayerText(_VillainRecord->_wUserNickName) + Words("ListItem_Villain.ClickTracked.134.71"), "");
}

// --- The list, which is kept in PlayData

void PVPBookCon_Villain::Open() {
    Object().SetActive(true);
    ShowPart(_LodingObject, false);
    // An empty list is asked for at each opening, even if the time isn't over, so a failed request
    // doesn't block the next attempt.
    if (VillainListRequestTime.IsOver() || Game()._PlayData->_VillainList.Empty()) RequestList();
    UpdateList();
}
void PVPBookCon_Villain::RequestList() {
    VillainListRequestTime.Begin();
    // Old villains and the old rank go before the request, so they aren't shown as current while
    // it runs.
    Game()._PlayData->_VillainList.Clear();
    Game()._PlayData->_MyVillainRank = 0;
    // Has to be visible before Open calls UpdateList, which would otherwise report an empty list
    // while the answer is still awaited.
    ShowPart(_LodingObject, true);
    Requests::Ask(
        *this, [] { Game().networkMain->SendVillainList(); },
        [this](RequestEnd how) {
            // An answer has called ReceiveList already. Without one, the player sees that there is no list.
            if (how != RequestEnd::Answered && how != RequestEnd::OwnerGone) ReceiveList();
        });
}
void PVPBookCon_Villain::ReceiveList() {
    // Hidden first, because UpdateList takes a visible loading sign to mean that the list is still
    // to come.
    ShowPart(_LodingObject, false);
    UpdateList();
}
void PVPBookCon_Villain::UpdateList() {
    const int count = Game()._PlayData->_VillainList.Count();
    _MyInfo->Set();
    // With no villains, the note stays away during loading and appears once ReceiveList has run.
    ShowPart(_Obj_ListNone, count == 0 && !IsShown(_LodingObject));
    _infinitScroll->ScrollListSet(count);
}
void PVPBookCon_Villain::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Villain>();
    const auto& villains = Game()._PlayData->_VillainList;
    const bool isThere = row && villains.Has(listArr);
    ShowPart(listItem, isThere);
    if (isThere) row->Set(villains[listArr]);
}
