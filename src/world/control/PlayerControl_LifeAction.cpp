// Gathering. No item counts as a tool, so the player begins nothing by hand: the server lets him gather where he
// stands.
#include "world/control/PlayerControl.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int Fishing = 24, Farming = 25, Gathering = 26; // kinds of tiles and of what is done there
constexpr float GaugeSeconds = 9.8f;
// Around a tile, from above it against the clock.
constexpr int AroundX[] = {0, -1, -1, -1, 0, 1, 1, 1}, AroundY[] = {1, 1, 0, -1, -1, -1, 0, 1};
} // namespace

int PlayerControl::CheckEquipedItem() {
    return 0;
}

void PlayerControl::RefuseLifeAction() {
    ToastWords("UI.PlayerControl.ERROR.MSG.2");
    NoLifeAction.Fire();
}

// --- The button

bool PlayerControl::IsLifeActionButtonPressed() {
    if (!targetclickable || targetclickable->myType != CharacterType::NPC) {
        Log::Error(targetclickable ? "IsLifeActionButtonPressed called2" : "IsLifeActionButtonPressed called");
        return false;
    }
    return lifeActionButton;
}

void PlayerControl::LifeActionToggle_Npc(bool bToggle) {
    if (bToggle) {
        if (GetTargetType() == 4) {
            SetActButton(true);
            return ContinueAct("LifeActionToggle_Npc");
        }
        ToastWords(targetclickable ? "UI.PlayerControl.ERROR.MSG.6" : "UI.PlayerControl.ERROR.MSG.5");
    }
    SetActButton(false);
}

void PlayerControl::LifeActionToggle_Tile(bool bToggle) {
    if (bToggle || bLifeAction || GameScreen::IsOpen(enum_UICon::UICon_Confirm_GetheringGage)) return;
    Game().SetLifeAction(false);
    LifeActionAnimChange();
    SetActButton(false);
}

void PlayerControl::LifeActionToggleChange() {
    NoLifeAction.Fire();
}

// --- The end

void PlayerControl::LifeActionCancel() {
    if (!Game().bLifeAction()) return;
    Game().SetLifeAction(false);
    bLifeAction = false;
    LifeActionAnimChange();
    if (GameScreen::IsOpen(enum_UICon::UICon_Confirm_GetheringGage))
        GameScreen::Close(enum_UICon::UICon_Confirm_GetheringGage);
}

void PlayerControl::DelayLifeActionCancel() {
    After("LifeActionCancel", 0.1f);
}

void PlayerControl::LifeActionCheckTileItem() {
    LifeActionToggleChange();
}

void PlayerControl::CheckTileAndEquipItem(const Int3&) {
    LifeActionCancel();
    if (!targetclickable) LifeActionToggleChange();
}

// --- The own action, step by step

void PlayerControl::LifeActionResultItem(int iType) {
    constexpr int Failure = 100;
    if (iType == Failure) {
        ToastWords("UI.PlayerControl.ERROR.MSG.1");
        return DelayLifeActionCancel();
    }
    for (const auto& [unique, place] : Game().equipedItem) {
        if (place != ItemEquipPos_New::ITEM_POS_MAX) continue;
        const std::shared_ptr<ItemLiveData_New> tool = Game().inventoryItems_New.Get(unique);
        if (tool && tool->durability > 0) --tool->durability;
        News::Tell(Refresh::Items, enum_UICon::UICon_Item_Detail);
        break;
    }
    if (iType < 3 || iType > 5) return;
    // The next step, until its own result comes or the player goes.
    const Int3 at = Game()._FieldObjectManage->GetMyPC()->finaltilexy;
    const int kind = Game().GetGridMapName(at.X, at.Y);
    Game().SetLifeAction(true);
    LifeActionAnimChange();
    GameScreen::ShowGathering(kind == Farming
                                  ? GameMain::GetAutoTranslate("PlayerControl.LifeActionEnd.2745.76", "농경중")
                                  : GameMain::GetAutoTranslate("PlayerControl.LifeActionEnd.2746.78", "채집중"),
                              GaugeSeconds);
}

// --- Poses

void PlayerControl::LifeActionAnimChange() {
    PC& own = *Game()._FieldObjectManage->GetMyPC();
    own.HandleAniLayers();
    own.ChangeChar();
}

void PlayerControl::Unit_LifeActionAnimChange(uint32_t unique, int type, int iDir) {
    constexpr int NoDirection = 100;
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(unique).As<PC>();
    if (!player) return Log::Warning("No player to gather : {}", unique);
    switch (type) {
    case 0:
    case 100: player->bLifeAction = false; break;
    case 5:
    case Fishing:
        player->bLifeAction = true;
        if (iDir != NoDirection) player->ForceDirection(iDir);
        break;
    case 6:
    case 7:
    case Farming:
    case Gathering: player->bLifeAction = true; break;
    default: Log::Info("Type : {}생산 에러 입니다.", type);
    }
    player->HandleAniLayers();
    player->ChangeChar();
}
