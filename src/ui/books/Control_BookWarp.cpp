#include "ui/books/Control_BookWarp.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Control_BookWarp, Component, FIELDS(), ACTIONS(ClickWarp))

void Control_BookWarp::WarpSetting(int monsterIndex) {
    const auto* monster = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo.Get(monsterIndex);
    if (monster) Begin(monster->iWarp);
}
void Control_BookWarp::WarpSetting(const _TextData_SeasonMonsterDogam& row) {
    Begin(row.iWarp);
}
void Control_BookWarp::Begin(int warp) {
    const _TextData_WarpInfo* place = TextDataHolder::GetTextData_WarpInfo().Find(warp);
    if (!place) return ToastWords("SYSTEM.ERROR.Wait.2");
    if (const int against = Game().TryWarp(place->iWarp_Index)) return Game().TryWarpErrorMsg(against);
    textData_WarpInfo = place;
    iNpcQuickIndex = warp;
    ClickWarp();
}

void Control_BookWarp::ClickWarp() {
    if (!textData_WarpInfo) return;
    UIManager::instance->ConfirmWin_Cost(
        GameMain::GetTranslationFile("UI.MonsterBook.Explain.Warp.Fee"), int64_t{textData_WarpInfo->GetCost()},
        GameMain::GetTranslationFile("UI.BASIC.CURCOIN"), Game().money, {this, &Control_BookWarp::ConfirmRecive},
        GameMain::GetTranslationFile("SYSTEM.WARP.MSG", "<MAP_NAME>", textData_WarpInfo->strWarp_Name),
        enum_CostType::Coin, enum_CostType::Coin);
}
void Control_BookWarp::ConfirmRecive(bool confirmed) {
    if (!confirmed) return;
    GameMain& game = Game();
    if (game.bautoQuest) UIManager::instance->BaseScreenUI_->ClickAutoQuest();
    game.playerControl->ClearAllAction();
    if (const int cost = textData_WarpInfo->GetCost(); game.money < cost)
        return ToastShortage(enum_CostType::Coin, cost, "SYSTEM.ERROR.BuyError_2");
    if (game._FieldObjectManage->GetMyPC()->deadOrAlive == DeadOrAlive::DEAD) return ToastWords("SYSTEM.ERROR.Warp.1");
    game.networkMain->UIWarp(iNpcQuickIndex);
}
