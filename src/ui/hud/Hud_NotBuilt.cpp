// Operations of the main screen that are not written yet; a written one takes the place of its entry here.
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/hud/QuickSlotUIContainer_PassiveSkill.h"
#include "ui/hud/QuickSlotUIContainer_Skill.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/hud/UICon_Boss_Hp.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Boss_Hp::CloseCall() {
    NotBuilt("UICon_Boss_Hp::CloseCall");
}
[[gnu::weak]] void UICon_Boss_Hp::NoneTargetUpdate(const std::string&, float, uint32_t) {
    NotBuilt("UICon_Boss_Hp::NoneTargetUpdate");
}
[[gnu::weak]] void UICon_Boss_Hp::Open(const std::string&, float, uint32_t) {
    NotBuilt("UICon_Boss_Hp::Open");
}
