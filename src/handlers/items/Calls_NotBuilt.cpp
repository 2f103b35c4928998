// Operations of windows and of the main screen that item handlers call and that are not written yet; a written one
// takes the place of its entry here.
#include "handlers/NetworkProcess.h"
#include "ui/draws/SynthesisFailReward.h"
#include "ui/enhancement/TranscendenceItemCon.h"
#include "ui/enhancement/UICon_Confirm_OptionTrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/make/UICon_Make.h"
#include "ui/older/MainUIContainer.h"
#include "ui/older/UICon_NameChange.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/settings/BadgeManager_New.h"
#include "ui/settings/SaveModeCon.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/skills/UICon_Buff.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/Control_EightStone_Synthesis.h"
#include "ui/stones/Control_Emblem_Succession.h"
#include "ui/stones/Control_Emblem_Synthesis.h"
#include "ui/stones/Control_Gem_Synthesis.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "ui/stones/UICon_Emblem.h"
#include "ui/stones/UICon_Gem.h"
#include "ui/stones/UICon_ZodiacStone.h"
#include "ui/stones/ZodiacEffectCon.h"
#include "ui/stones/ZodiacStoneSlotCon.h"
#include "ui/stones/ZodiacSynthesisCon.h"
#include "ui/storage/UICon_Storage.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_NameChange::SetResult(const SP_ChangeName&) {
    NotBuilt("UICon_NameChange::SetResult");
}
