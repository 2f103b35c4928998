// The buildings and soldiers that the owner of a castle improves.
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "ui/older/castles/CastleCon_Tax.h"
#include "ui/older/castles/CastleUIContainer.h"

// Stores and shows what the server answers about a castle's improvements: a defender's new level
// goes into dic_CastleUpgradeInfo even without a window, while the levels of buildings, which
// LevelsOfBuildings unpacks from one int, are only passed to the tax page.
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
        const int defender = packet._i32Value2, level = packet._i32Value3;
        if (auto* levels = Game().dic_CastleUpgradeInfo.Find(castle)) levels->Set(defender, level);
        if (window && IsShown(window->CastleManageContainer->CastleUpgradeObj))
            window->CastleManageContainer->UpgradeDataResult();
    } else if (window) {
        // For every type but RaiseDefender, _i32Value2 holds the levels of all buildings at once,
        // not the index of a defender.
        const int levels = packet._i32Value2, material = static_cast<int>(packet._i64Value1);
        window->CastleCon_Tax->BuildingsResult(castle, LevelsOfBuildings(levels), material);
    }
}
