#include "ui/clans/MunpaDungeonCon.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/CastleTables.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_MunpaDungeon, DungeonCard, FIELDS(), ACTIONS())
COMPONENT(MunpaDungeonCon, DungeonPanel, FIELDS(), ACTIONS())

void MunpaDungeonCon::GetDataResult(int iCastleIndex) {
    _iCastleIndex = iCastleIndex;
    kind = iCastleIndex == 1 ? DungeonUITab::Castle : DungeonUITab::WorldCastle;
    DungeonPanel::GetDataResult();
}
void MunpaDungeonCon::DungeonInfoOpen(int id, int iDifficulty) {
    UIManager::instance->Confirm_DungeonInfo(id, iDifficulty, _iCastleIndex);
}

// Some are for the clans of one rank in the last battle.
void MunpaDungeonCon::SetListItem(DungeonCard& card, int dungeon) {
    DungeonPanel::SetListItem(card, dungeon);
    ShowPart(card._Button_Difficult, false);
    const TextData_CastleRewardInfo& rewards = TextDataHolder::GetTextData_CastleRewardInfo();
    const int rank = rewards.GetRewardDungeonMinRank(dungeon), castle = rewards.GetRewardDungeonCastleType(dungeon);
    if (rank == 0 || (castle != 1 && castle != 2)) return;
    if ((castle == 1 ? Game()._iCastleRank : Game()._iWorldCastleRank) != rank)
        card.Lock(GameMain::GetTranslationFile(castle == 1 ? "UI.MUNPA_DUNGEON.RANK_ERROR"
                                                           : "UI.MUNPA_DUNGEON.WORLD_RANK_ERROR",
                                               "#", std::to_string(rank)));
}
