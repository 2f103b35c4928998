// Windows of castles that are not written yet; a written one takes the place of its entry here.
#include "ui/castles/CastleTopUICon.h"
#include "ui/castles/Castle_FindPath.h"
#include "ui/castles/Sinmul_HitAnimation.h"
#include "ui/castles/Uicon_Siege.h"

#include "engine/NotBuilt.h"
#include "ui/castles/UICon_CastleRanking.h"
#include "ui/castles/UICon_QuickCastle.h"
#include "ui/castles/MercenaryCon.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/UICon_Confirm_BossAppearMsg.h"
#include "ui/castles/UICon_Confirm_CastleEnd.h"
#include "ui/castles/UICon_Confirm_CastleMsg.h"
#include "ui/castles/UICon_Confirm_ForsakenLandReward.h"
#include "ui/castles/UICon_Confirm_Mercenary.h"
#include "ui/castles/UICon_Confirm_Proclamation.h"
#include "ui/castles/UICon_Confirm_Tariff.h"

[[gnu::weak]] void CastleTopUICon::CastleHPBar(int) {
    NotBuilt("CastleTopUICon::CastleHPBar");
}
[[gnu::weak]] void Castle_FindPath::CancelFindPath() {
    NotBuilt("Castle_FindPath::CancelFindPath");
}
[[gnu::weak]] void Castle_FindPath::SinmulDeathEffect_Clear(bool) {
    NotBuilt("Castle_FindPath::SinmulDeathEffect_Clear");
}
[[gnu::weak]] void Sinmul_HitAnimation::HitAnimation() {
    NotBuilt("Sinmul_HitAnimation::HitAnimation");
}
[[gnu::weak]] void Uicon_Siege::TabClick(int) {
    NotBuilt("Uicon_Siege::TabClick");
}
[[gnu::weak]] void UICon_Confirm_BossAppearMsg::Set(const std::string&, bool, CastleMsg_EffType, CastleMsg_ImgType) {
    NotBuilt("UICon_Confirm_BossAppearMsg::Set");
}
[[gnu::weak]] void UICon_Confirm_CastleEnd::Set(int, const std::string&) {
    NotBuilt("UICon_Confirm_CastleEnd::Set");
}
[[gnu::weak]] void UICon_Confirm_CastleMsg::Set(const std::string&, bool, CastleMsg_EffType, CastleMsg_ImgType) {
    NotBuilt("UICon_Confirm_CastleMsg::Set");
}
[[gnu::weak]] void UICon_Confirm_ForsakenLandReward::SetConfirm_ForsakenLandReward(int, int64_t, const std::string&,
                                                                                   const std::string&,
                                                                                   const std::string&) {
    NotBuilt("UICon_Confirm_ForsakenLandReward::SetConfirm_ForsakenLandReward");
}
[[gnu::weak]] void UICon_Confirm_Mercenary::Open(int, int, int) {
    NotBuilt("UICon_Confirm_Mercenary::Open");
}
[[gnu::weak]] void UICon_Confirm_Proclamation::Open(int, int, int) {
    NotBuilt("UICon_Confirm_Proclamation::Open");
}
[[gnu::weak]] void UICon_Confirm_Tariff::Open(int) {
    NotBuilt("UICon_Confirm_Tariff::Open");
}
[[gnu::weak]] void UICon_Castle::SettingCastleInfo()  { NotBuilt("UICon_Castle::SettingCastleInfo"); }
[[gnu::weak]] void UICon_Castle::SettingDeClareList()  { NotBuilt("UICon_Castle::SettingDeClareList"); }
[[gnu::weak]] void UICon_Castle::SettingArmyList()  { NotBuilt("UICon_Castle::SettingArmyList"); }
[[gnu::weak]] void UICon_Castle::SetArmyChangeTime()  { NotBuilt("UICon_Castle::SetArmyChangeTime"); }
[[gnu::weak]] void UICon_Castle::ReceiveProclamation(int, int)  { NotBuilt("UICon_Castle::ReceiveProclamation"); }
[[gnu::weak]] void MercenaryCon::SetMercenaryDataList(int)  { NotBuilt("MercenaryCon::SetMercenaryDataList"); }
[[gnu::weak]] void UICon_QuickCastle::SetCastleInfoData(const SP_TAVRIN_CASTLE_BATTLEMAP&)  { NotBuilt("UICon_QuickCastle::SetCastleInfoData"); }
[[gnu::weak]] void UICon_QuickCastle::SetTopHpData(std::span<const int>)  { NotBuilt("UICon_QuickCastle::SetTopHpData"); }
[[gnu::weak]] void UICon_QuickCastle::UpdateWorldTeamData()  { NotBuilt("UICon_QuickCastle::UpdateWorldTeamData"); }
[[gnu::weak]] void UICon_QuickCastle::CastleTimeUpdate()  { NotBuilt("UICon_QuickCastle::CastleTimeUpdate"); }
[[gnu::weak]] void UICon_CastleRanking::RefreshRanking()  { NotBuilt("UICon_CastleRanking::RefreshRanking"); }
