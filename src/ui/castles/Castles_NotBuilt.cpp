// Windows of castles that are not written yet; a written one takes the place of its entry here.
#include "ui/castles/CastleTopUICon.h"
#include "ui/castles/Castle_FindPath.h"
#include "ui/castles/Sinmul_HitAnimation.h"
#include "ui/castles/Uicon_Siege.h"

#include "engine/NotBuilt.h"
#include "ui/castles/CastleUIContainer.h"
#include "ui/castles/UICon_Confirm_BossAppearMsg.h"
#include "ui/castles/UICon_Confirm_CastleCost.h"
#include "ui/castles/UICon_Confirm_CastleEnd.h"
#include "ui/castles/UICon_Confirm_CastleMsg.h"
#include "ui/castles/UICon_Confirm_ForsakenLandReward.h"

// The weak mark lets the linker prefer an ordinary definition from another object file without an
// error about duplicates. The linker does not search a static library just to replace a weak
// definition, so there the written one must be linked in by other means.
[[gnu::weak]] void Castle_FindPath::CancelFindPath() {
    NotBuilt("Castle_FindPath::CancelFindPath");
}
[[gnu::weak]] void Castle_FindPath::SinmulDeathEffect_Clear(bool) {
    NotBuilt("Castle_FindPath::SinmulDeathEffect_Clear");
}
[[gnu::weak]] void Sinmul_HitAnimation::HitAnimation() {
    NotBuilt("Sinmul_HitAnimation::HitAnimation");
}
// The parameters have no names because the body uses none of them. Their types must still match
// the declaration in the header.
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
    // The name is typed by hand, so keep it the same as the method when either changes.
    NotBuilt("UICon_Confirm_ForsakenLandReward::SetConfirm_ForsakenLandReward");
}

// Both lists are empty: unlike the finished windows, this one names no fields or presses yet.
COMPONENT(UICon_Confirm_CastleCost, Component, FIELDS(), ACTIONS())
