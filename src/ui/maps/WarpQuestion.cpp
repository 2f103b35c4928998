/*
 * Leads a warp from the question to the request. A price in coins is the base for each currency;
 * ConfirmWin_Cost shows it together with a callback, and a confirmed answer ends in SetOut, which
 * sends the row's index through UIWarp. Coins go by way of LeadFor, which compares the money at
 * the moment of the answer, while diamonds go straight to SetOut.
 */
#include "ui/maps/WarpQuestion.h"

#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

static void SetOut(int warp) { // the player has agreed to pay, and can: for diamonds the question has seen to it
    // Running actions end before the check below, so they are cleared even if the character is
    // dead and no request is sent.
    Game().playerControl->ClearAllAction();
    const bool isAlive = OwnCharacter()->deadOrAlive == DeadOrAlive::ALIVE;
    if (!isAlive) return ToastWords("SYSTEM.ERROR.Warp.1");
    Game().networkMain->UIWarp(warp);
}
void WarpQuestion::LeadFor(int coins, int warp) {
    if (Game().money < coins) return ToastShortage(enum_CostType::Coin, coins, "SYSTEM.ERROR.BuyError_2");
    SetOut(warp);
}

std::string WarpQuestion::TitleOf(const _TextData_WarpInfo& warp) {
    return warp.iWarp_Type == enum_WarpType::Npc
               ? GameMain::GetTranslationFile("SYSTEM.WARP.PERSON", "<NAME>", warp.GetName())
               : GameMain::GetTranslationFile("SYSTEM.WARP.MSG", "<MAP_NAME>", warp.GetName());
}

AskedPrice WarpQuestion::PriceInCoins(const _TextData_WarpInfo& warp) {
    return {.Label = Words("UI.MonsterBook.Explain.Warp.Fee"), .Cost = warp.GetCost(), .Currency = enum_CostType::Coin};
}
void WarpQuestion::AskInCoins(const _TextData_WarpInfo& warp, const AskedPrice& price) {
    // LeadFor gets the cost from the table, not price.Cost, so what a caller changes in the price
    // affects just the window.
    const auto answer = [id = warp.iWarp_Index, coins = warp.GetCost()](bool confirm) {
        if (confirm) LeadFor(coins, id);
    };
    UIManager::instance->ConfirmWin_Cost(price, answer, TitleOf(warp));
}
void WarpQuestion::Ask(const _TextData_WarpInfo& warp, enum_CostType currency) {
    // The amount stays the same in each currency: a cost of 500 is asked as 500 Silver, or as 500
    // TotalDia for Gold.
    AskedPrice price = PriceInCoins(warp);
    if (currency == enum_CostType::Coin) return AskInCoins(warp, price);
    if (currency != enum_CostType::Silver && currency != enum_CostType::Gold) return;
    // Both kinds of diamonds can pay a price in gold.
    price.Currency = currency == enum_CostType::Gold ? enum_CostType::TotalDia : currency;
    const auto answer = [id = warp.iWarp_Index](bool confirm) {
        if (confirm) SetOut(id);
    };
    UIManager::instance->ConfirmWin_Cost(price, answer, TitleOf(warp));
}
