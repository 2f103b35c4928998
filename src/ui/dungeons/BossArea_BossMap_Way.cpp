// The way to the boss area: buying a ticket, waiting, entering, and leaving.
#include "ui/dungeons/BossArea_BossMap.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "ui/dungeons/BSUI_TimeOut.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"

// Being on the boss map outweighs the ticket, so a player inside is offered the way out even if he
// already holds one. The waiting time plays no part in this answer, so both callers check it
// themselves.
BossArea_BossMap::Way BossArea_BossMap::OfferedWay() {
    if (IsOnMap(enum_MapType::BossArea)) return Way::Out;
    return Areas()._bossAreaUserData._bHasTicket ? Way::In : Way::Ticket;
}

void BossArea_BossMap::UISet_MyTiketState() {
    // The old routine has to end first. Otherwise two loops with different end times would write
    // into the same texts.
    Stop(_Ie_SetWarpButtonText);
    ShowPart(_Obj_WarpButton, true);
    // Nothing is started while the object is inactive, so the texts stay as they were until this
    // is called again with the object shown.
    if (Object().ActiveInHierarchy())
        Start(_Ie_SetWarpButtonText, Ie_TextSet_FuntionButton(Areas()._bossAreaUserData._ui32ReadyEndTime));
}
Routine BossArea_BossMap::Ie_TextSet_FuntionButton(uint32_t end) {
    const auto show = [this](bool isLit, const std::string& caption, const std::string& help) {
        if (_Image_WarpButton) SetLit(_Image_WarpButton, isLit);
        WriteText(_Text_WarpButton, caption);
        WriteText(_Text_WarpButton_Help, help);
    };
    // Hidden up front because the branches for leaving and entering return early and don't touch
    // it again.
    ShowPart(_Image_WarpButton_Block, false);
    if (OfferedWay() == Way::Out) { // inside the area, the time until the next visit doesn't matter
        show(true, Words("UI.BossArea.UserState.Exit"), Words("UI.BossArea.UserState.Exit_Help"));
        co_return;
    }
    // The loop ends when exactly 0 seconds are left. It looks twice a second, so the shown time
    // lags by about half a second at most.
    while (const int64_t left = CountDown::SecondsUntil(end)) {
        show(false, "", Words("UI.BossArea.UserState.WaitTime_Help"));
        // This must follow show(), which empties the same caption. The other way round, the time
        // would be wiped out at once.
        CountDown::Write(_Text_WarpButton, left, TimeLeftText(left, TimeForm::HoursAtMostLeft));
        co_await RealSeconds(0.5f);
    }
    const std::string noPotions = Words("SYSTEM.UI_MESSAGE.CAN_NOT_USE_HELTHPOTION_COLORED");
    // The way is worked out again after the wait, so a ticket bought during the countdown leads to
    // the entrance and not to the offer to buy.
    if (OfferedWay() == Way::In) {
        show(true, Words("UI.BossArea.UserState.Warp"), noPotions + Words("UI.BossArea.UserState.Warp_Help"));
        co_return;
    }
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    const enum_CostType money = define._CostType_BossArea_EnterCostType;
    const bool canPay = UIManager::instance->CheckCost(money, define._i32_BossArea_EnterCost);
    const std::string price = MoneyText(UIManager::instance->GetName_Goods(money),
                                        PriceLook::CostText(define._i32_BossArea_EnterCost, money));
    show(canPay, Words("UI.BossArea.UserState.BuyTicket"),
         noPotions + GameMain::GetTranslationFile("UI.BossArea.UserState.Help_BuyTicket", "<PRICE>",
                                                  PriceLook::PriceText(price, canPay)));
    ShowPart(_Image_WarpButton_Block, canPay);
}

// The way is worked out anew at the click and not taken from what the button shows. For a ticket
// holder, the quest check comes first, then the waiting time, then the question.
void BossArea_BossMap::OnClick_Warp() {
    const Way way = OfferedWay();
    if (way == Way::Out) return BSUI_TimeOut::AskToLeave(e_Type::BossArea);
    // The button shows only the time while the player waits, but he can buy the next ticket already: then he goes in as
    // soon as the time is over.
    if (way == Way::Ticket) {
        const TextData_Define& define = TextDataHolder::GetTextData_Define();
        // The routine ends after writing the price, so its light on the button can be out of date.
        // The money is therefore checked again here.
        if (!UIManager::instance->CheckCost(define._CostType_BossArea_EnterCostType, define._i32_BossArea_EnterCost))
            return ToastShortage(define._CostType_BossArea_EnterCostType, define._i32_BossArea_EnterCost,
                                 "SYSTEM.ERROR.BuyError_2");
        return BuyTicketTalk();
    }
    if (const int reasons = Game().TryWarp_ExceptionQuestWarpCheck(); reasons != 0)
        return Game().TryWarpErrorMsg(reasons);
    // A ticket alone isn't enough: while seconds remain, the player gets the refusal and no
    // request is sent.
    if (CountDown::SecondsUntil(Areas()._bossAreaUserData._ui32ReadyEndTime) != 0)
        return TellRefusal(ENUM_ALL_ERROR_CASH_WARP_BOSS_AREA);
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, OnYes([group = _i32LocalGroup] { Game().networkMain->BossArea_Request_Enter(group); }),
        Words("UI.BossArea.EnterCheckMsg"));
}
void BossArea_BossMap::BuyTicketTalk() {
    const TextData_Define& define = TextDataHolder::GetTextData_Define();
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("SYSTEM.Money_SpendMoney"),
         .Cost = define._i32_BossArea_EnterCost,
         .Currency = define._CostType_BossArea_EnterCostType,
         .Explanation = Words("UI.BossArea.TICKET")},
        [](bool confirm) {
            // A refusal needs no clean-up, as nothing was sent or changed before the answer.
            if (confirm) Game().networkMain->BossArea_Request_BuyTicket();
        },
        Words("UI.BossArea.UserState.BuyTicket"));
}
