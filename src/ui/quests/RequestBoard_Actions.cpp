// What the player can do with requests, and why he sometimes can't.
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/QuestRecords.h"
#include "game/rules/Beside.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_Request.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/RequestBoard.h"
#include "world/control/PlayerControl.h"

using enum enum_RequestProcess;

// Returns false so that a check can give its reason and fail in one statement. Without bNeedMsg it
// is silent, as when a check merely decides how a button looks.
static bool Refuse(bool bNeedMsg, const std::string& text) {
    if (bNeedMsg) GameScreen::Toast(text);
    return false;
}
static bool RefuseWith(bool bNeedMsg, const char* key) {
    return Refuse(bNeedMsg, Words(key));
}

// The order of the cases matters. Accepted requests come first, with a reached goal or without, so
// that a player whose places are full can still take a reward or travel. The limit stops just the
// accepting of a new request.
void RequestBoard::ClickConfirm() {
    const auto request = FindHeld(_i32SeletedItem);
    if (!request) return;
    if (request->_bProgress && request->_bClear)
        Ask(REQUEST_MSG_REWARD, _i32SeletedItem);
    else if (request->_bProgress)
        ClickRequestWarp(_i32SeletedItem);
    else if (IsFull())
        ToastWords("UI.REQUEST.Refresh.ERROR.MSG.4");
    else
        Ask(REQUEST_MSG_ACCEPT, _i32SeletedItem);
}

void RequestBoard::ClickCancle() {
    if (!FindHeld(_i32SeletedItem)) return;
    // The number is copied into the answer, so the question stays about this request even if
    // another one is chosen meanwhile.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, OnYes([id = _i32SeletedItem] { ClickCancleToServer(id); }),
        {.Content = GiveUpQuestion(_i32SeletedItem), .Title = Words("UI.REQUEST.PROGRESS.6")});
}
std::string RequestBoard::GiveUpQuestion(int request) {
    const _TextData_Request* row = FindRow(request);
    return GameMain::GetTranslationFile("UI.REQUEST.Refresh.GIVE.UP", "<NAME>", row ? row->_StrTitle : "");
}
void RequestBoard::ClickCancleToServer(int i32CancleId) {
    // Looked up again, because the request may have gone while the question was open.
    if (FindHeld(i32CancleId)) Ask(REQUEST_MSG_DECLINE, i32CancleId);
}

// --- Going to a request's place

bool RequestBoard::Check_RequestWarp(int TryRequestIndex, bool bNeedMsg) {
    const _TextData_Request* row = FindRow(TryRequestIndex);
    if (!row) return Refuse(bNeedMsg, Words("SYSTEM.ERROR.Null") + std::to_string(TryRequestIndex));
    if (row->_i32_WarpInfoIndex == 0) return RefuseWith(bNeedMsg, "SYSTEM.ERROR.Warp.11");
    // TryWarp returns 0 when nothing is against it; another number is the reason, which
    // TryWarpErrorMsg gets.
    if (const int against = Game().TryWarp(row->_i32_WarpInfoIndex)) {
        if (bNeedMsg) Game().TryWarpErrorMsg(against);
        return false;
    }
    const int price = Game().PriceOfWay(row->_i32MoveCost);
    // Having exactly the price is enough: 100 coins pay for a way that costs 100.
    return Game().money >= price ||
           Refuse(bNeedMsg, ShortageText(enum_CostType::Coin, price, "SYSTEM.ERROR.NeedMoney"));
}

void RequestBoard::ClickRequestWarp(int i32SeletedItem) {
    if (!Check_RequestWarp(i32SeletedItem, true)) return;
    // Check_RequestWarp has just found this row, so the pointer isn't null.
    const _TextData_Request& row = *FindRow(i32SeletedItem);
    const auto* place = TextDataHolder::GetTextData_WarpInfo().Find(row._i32_WarpInfoIndex);
    // If the player walks there, the method ends here: no price is shown and the server isn't
    // asked for a warp.
    if (place && WalksThere(place->iWarp_MapID, place->WarpPoint)) {
        if (const auto tracker = OnScreen(&BaseScreenUI::questTapCon)) tracker->HuntsHere();
        return;
    }
    std::string title = Words("UI.REQUEST.WORLD.WARP.CONFIRM");
    title = ReplaceAll(title, "<WORLD_NAME>", row.GetLocate_WorldName());
    title = ReplaceAll(title, "<LOCAL_NAME>", row.GetLocate());
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("SYSTEM.WARP.COST"),
         .Cost = Game().PriceOfWay(row._i32MoveCost),
         .Currency = enum_CostType::Coin,
         .Warp = WarpOf::Player},
        [i32SeletedItem](bool confirm) {
            if (!confirm) return;
            Game().playerControl->ClearAllAction();
            Ask(REQUEST_MSG_WARP, i32SeletedItem);
        },
        title);
}

// --- Getting new requests

int RequestBoard::RefreshLimit() {
    return TextDataHolder::GetTextData_Define().List_CostType_RequestCostValue.Count();
}

// Stops at the first obstacle, so a toast names one reason: no refresh left, too little money, a
// region that isn't open, or too many accepted requests there.
bool RequestBoard::CheckReflesh(bool bNeedMsg, int i32CurLocal) const {
    const auto next = TextData_Request::GetRefleshCostType(Game().request_RefleshRemain);
    if (!next) return RefuseWith(bNeedMsg, "UI.REQUEST.Refresh.ERROR.MSG.1");
    const auto [currency, price] = *next;
    if (UIManager::instance->GetValueOfPriceType(currency) < price)
        return Refuse(bNeedMsg, ShortageText(currency, price, "SYSTEM.ERROR.NeedMoney"));
    // With false, the rank alone decides. A request held in a region shows its tab but doesn't
    // allow a refresh there.
    if (!GetTab_OnOff(false).Get(i32CurLocal)) return RefuseWith(bNeedMsg, "UI.REQUEST.Refresh.ERROR.MSG.2");
    int running = 0; // without requests from scrolls, which are the only ones of their grade
    for (const auto& [index, request] : Game().dic_RegistRequestData) {
        const _TextData_Request* row = FindRow(index);
        // Counts the accepted requests of this region, including those already rewarded and those
        // without a table row. With a maximum of 6, a refresh is possible at 5 and refused at 6.
        if (request->_i32Local == i32CurLocal && request->_bProgress && !(row && row->_i32Grade == row->OfScroll))
            ++running;
    }
    return running < Max_Data() || RefuseWith(bNeedMsg, "UI.REQUEST.Refresh.ERROR.MSG.3");
}
void RequestBoard::ClickReflesh() {
    if (!CheckReflesh(true, _i32Last_MainTab)) return;
    // CheckReflesh has found a price for the same count just before, so there is a value to take.
    const auto [currency, price] = *TextData_Request::GetRefleshCostType(Game().request_RefleshRemain);
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("UI.REQUEST.Refresh.Cost"), .Cost = price, .Currency = currency},
        [region = _i32Last_MainTab](bool confirm) {
            if (confirm) Ask(REQUEST_MSG_REFLESH, region);
        },
        Words("SYSTEM.BASIC.REFRESH"));
}
