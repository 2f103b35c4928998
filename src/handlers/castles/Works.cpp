// What the clan that holds a castle has built there, and the castle of all servers in the older windows.
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Castles.h"
#include "game/records/Clans.h"
#include "handlers/castles/Shared.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/CastleActions.h"
#include "ui/older/castles/CastleCon_Tax.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "world/field/FieldObjectManage.h"

// Each has four bits.
static CastleCon_Tax::Levels LevelsOfBuildings(int packed) {
    CastleCon_Tax::Levels levels{};
    for (int& level : levels) {
        level = packed & 15;
        packed >>= 4;
    }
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

void KeepCapital(const CastleInfoData& told) {
    auto& castles = Game().dic_Castle;
    if (castles.Empty()) return; // the windows ask for all of them then
    const bool isNew = !castles.Contains(WorldCastle);
    std::shared_ptr<class_CastleInfo>& castle = castles.Ensure(WorldCastle);
    if (!castle) castle = std::make_shared<class_CastleInfo>();
    const stCastleSaveInfo& owner = told.stSaveData;
    const auto shown = [&castle] {
        return std::tuple(castle->iDefenseSucCnt, castle->iTaxRate, castle->iTaxRate_Tribute, castle->iAccumTax_Dia,
                          castle->iAccumTax_Coin, castle->iDistributableTax_Coin, castle->m_MunpaSimpleInfo.uMUnique);
    };
    const auto before = shown();
    castle->iCastleID = WorldCastle;
    constexpr int NoOwner = -1;
    castle->iDefenseSucCnt =
        owner._ui32OwnerClanunique == 0 ? NoOwner : std::max(owner._i32RelayCount - 1, 0); // since the first battle
    castle->iTaxRate = told.i32CastleYepjeonTariff;
    castle->iTaxRate_Tribute = told.i32CastleDiaTariff;
    castle->iAccumTax_Dia = TaxToShow(told.i64CastleDiaBalance);
    castle->iAccumTax_Coin = TaxToShow(told.i64CastleYepjeonBalance);
    const bool isOwn = owner._ui32OwnerClanunique != 0 && owner._ui32OwnerClanunique == OwnClanUnique();
    castle->iDistributableTax_Dia = isOwn ? castle->iAccumTax_Dia : 0;
    castle->iDistributableTax_Coin = isOwn ? castle->iAccumTax_Coin : 0;
    castle->m_MunpaSimpleInfo = {owner._ui32OwnerClanunique, owner._wcOwnerClanName, owner._wcOwnerCharName,
                                 NumberOfMark(owner.stClanSimbol)};
    if (!isNew && shown() == before) return;
    const Ref<CastleUIContainer> window = OlderCastles();
    if (window && IsShown(window))
        window->CastleInfoResult_New();
    else if (window)
        window->bUISet = false; // it draws them anew when it opens
}
