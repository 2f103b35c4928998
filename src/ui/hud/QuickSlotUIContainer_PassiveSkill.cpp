#include "ui/hud/QuickSlotUIContainer_PassiveSkill.h"

#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"

COMPONENT(QuickSlotBtn_PassiveSkill, Component, FIELDS(Text_PassiveSkillOption), ACTIONS())
COMPONENT(QuickSlotUIContainer_PassiveSkill, Component, FIELDS(QuickSlotBtn), ACTIONS())

void QuickSlotUIContainer_PassiveSkill::SetSlot() {
    for (int i = 0; i < QuickSlotBtn.Count(); ++i) SetEachSlot(i);
}

void QuickSlotUIContainer_PassiveSkill::SetEachSlot(int place) {
    const Dictionary<int, int>& chosen = Game().quickSlotPassiveSkill;
    const Ref<Text>& label = QuickSlotBtn[place]->Text_PassiveSkillOption;
    if (label)
        label->SetText(TextDataHolder::GetTextData_SKillInfo().GetStringPassiveEffect(
            chosen.Get(2 * place), chosen.Get(2 * place + 1), place + 1));
}
