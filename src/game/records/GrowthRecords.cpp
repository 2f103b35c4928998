/*
 * Builds growth records from the server's structures, and works out what depends on the running
 * game: when an awakening ends and whether a gem has its red dot.
 */
#include "game/records/GrowthRecords.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"

// The lookup uses the member iIndex, which must therefore be declared before textData. An unknown
// gem is logged but kept.
GemData::GemData(const stGem& gem)
    : lUnique(gem._i64Unique), iLock(gem._i16Lock), iIndex(gem._i32Index),
      textData(TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(iIndex)), mainOption(gem._stMainOption),
      subOption(gem._stSubOption.begin(), gem._stSubOption.end()) {
    if (!textData) Log::Error("경옥 {}의 정보가 없습니다", iIndex);
}

SinSuData::SinSuData(const SinsuInfo& info)
    : iSinSu_Index(info.iIndex), iSinSu_Cnt(info.iCount), _iSinsungItemIdx(info.iItemIndex) {}
TransformData::TransformData(const TransInfo& info)
    : iTransform_Index(info.iIndex), iTransform_Cnt(info.iCount), iItemIndex(info.iSinsungItemIndex) {}

uint32_t str_AwakeRemainTime::GetRealEndTimeStamp(bool bNeedDebug) const {
    // In use, the end is fixed: 1000 + 300 gives 1300. Otherwise it moves on with the clock.
    if (_fStartRemainUse != 0) return _fStartRemainUse + _i32RemainSecond;
    const uint32_t now = Game().GetTImestampNowRealTime(), end = now + _i32RemainSecond;
    if (bNeedDebug) Log::Info("_fStartRemainUse - {} / {} / {} / {}", _fStartRemainUse, now, _i32RemainSecond, end);
    return end;
}

bool GemData::ActiveBadge() const {
    return Game().GemBadgeSet.count(lUnique) != 0;
}

void GemData::ClearBadge() {
    // Erased first, so that whoever hears the news finds the dot gone.
    Game().GemBadgeSet.erase(lUnique);
    News::Tell(Refresh::NewGems);
}
