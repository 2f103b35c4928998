#include "ui/maps/WarpQuestion.h"

#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/quests/QuestWay.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

void WarpQuestion::LeadTo(int warp) {
    if (const auto* place = TextDataHolder::GetTextData_WarpInfo().Find(warp)) QuestWay::MeetOnArrival(*place);
    Game().networkMain->UIWarp(warp);
}
void WarpQuestion::LeadFor(int coins, int warp) {
    GameMain& game = Game();
    game.playerControl->ClearAllAction();
    if (game.money < coins)
        ToastShortage(enum_CostType::Coin, coins, "SYSTEM.ERROR.BuyError_2");
    else if (game._FieldObjectManage->GetMyPC()->deadOrAlive != DeadOrAlive::ALIVE)
        ToastWords("SYSTEM.ERROR.Warp.1");
    else
        LeadTo(warp);
}

void WarpQuestion::GoTo(int warp) {
    if (const int against = Game().TryWarp(warp)) return Refuse(against, [warp] { GoTo(warp); });
    UIManager::instance->AllUIClose(false);
    Game().playerControl->ClearAllAction();
    LeadTo(warp);
}
void WarpQuestion::Refuse(int against, std::function<void()> goOn) {
    constexpr int InPlace = 1 << ToInt(enum_TryWarpBit::OnDungeon),
                  OfPlace = InPlace | 1 << ToInt(enum_TryWarpBit::CanNotWarpPlaceHere_ByQuest_OnMapInfo);
    const bool isKeptByPlace = (against & InPlace) != 0 && (against & ~OfPlace) == 0;
    if (!isKeptByPlace || !LeavingFor::Asks(std::move(goOn))) Game().TryWarpErrorMsg(against);
}
bool WarpQuestion::IsFreeStep(int map, int64_t cost) {
    return cost == 0 && map == Game().MyMapIndex && IsInVillage();
}

std::string WarpQuestion::TitleOf(const _TextData_WarpInfo& warp) {
    return warp.iWarp_Type == enum_WarpType::Npc
               ? GameMain::GetTranslationFile("SYSTEM.WARP.PERSON", "<NAME>", warp.strWarp_Name)
               : GameMain::GetTranslationFile("SYSTEM.WARP.MSG", "<MAP_NAME>", warp.strWarp_Name);
}

AskedPrice WarpQuestion::PriceInCoins(const _TextData_WarpInfo& warp) {
    return {.Label = GameMain::GetTranslationFile("UI.MonsterBook.Explain.Warp.Fee"),
            .Cost = warp.GetCost(),
            .HeldLabel = GameMain::GetTranslationFile("UI.BASIC.CURCOIN"),
            .Held = Game().money,
            .Currency = enum_CostType::Coin};
}
void WarpQuestion::Ask(const _TextData_WarpInfo& warp, enum_CostType currency) {
    UIManager& windows = *UIManager::instance;
    const GameMain& game = Game();
    const std::string title = TitleOf(warp);
    AskedPrice price = PriceInCoins(warp);
    price.Currency = currency;
    const int coins = currency == enum_CostType::Coin ? warp.GetCost() : 0;
    auto answer = [id = warp.iWarp_Index, coins](bool confirm) {
        if (confirm) LeadFor(coins, id);
    };
    switch (currency) {
    case enum_CostType::Coin: return windows.ConfirmWin_Cost(price, answer, title);
    case enum_CostType::Silver:
        price.HeldLabel = GameMain::GetTranslationFile("UI.BASIC.CURSILVER");
        price.Held = game.freeDia;
        windows.ConfirmWin_Cost_ByHand(price, answer, title);
        return NoteBothDiamonds(currency);
    case enum_CostType::Gold: // both kinds of diamonds can pay it
        price.HeldLabel = windows.GetName_Held(enum_CostType::TotalDia);
        price.Held = game.TotalDia();
        price.Currency = enum_CostType::TotalDia;
        return windows.ConfirmWin_Cost_ByHand(price, answer, title);
    default: return;
    }
}
