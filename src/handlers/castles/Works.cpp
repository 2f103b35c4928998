// The buildings and soldiers that the owner of a castle improves.
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "ui/older/castles/CastleCon_Tax.h"
#include "ui/older/castles/CastleUIContainer.h"

static CastleCon_Tax::Levels LevelsOfBuildings(int packed) {
    CastleCon_Tax::Levels levels{};
    int building = 0;
    for (int& level : levels) level = BuildingDetail::LevelOf(building++).In(static_cast<uint32_t>(packed));
    return levels;
}
void WorksAnswered(const SP_CastleProcess& packet) {
    const int castle = packet._i32CastleIndex;
    const Ref<CastleUIContainer> window = OlderCastles();
    if (packet._i32Type == CastleAction::RaiseDefender) {
        if (auto* levels = Game().dic_CastleUpgradeInfo.Find(castle)) levels->Set(packet._i32Value2, packet._i32Value3);
        if (window && IsShown(window->CastleManageContainer->CastleUpgradeObj))
            window->CastleManageContainer->UpgradeDataResult();
    } else if (window) {
        window->CastleCon_Tax->BuildingsResult(castle, LevelsOfBuildings(packet._i32Value2),
                                               static_cast<int>(packet._i64Value1));
    }
}
