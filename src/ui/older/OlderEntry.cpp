#include "ui/older/OlderEntry.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/framework/ButtonLook.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(OlderEntry, Component, FIELDS(Story, Level, Window), ACTIONS())

bool OlderEntry::IsOpen() const {
    const Ref<PC> own = OwnCharacter();
    if (!own) return true;
    const bool hasLevel =
        own->level >= ToInt(Level) && !TextDataHolder::GetTextData_LevelLimitInfo().UILevelLimitCheck(ToInt(Window));
    return hasLevel && HasCome(Story);
}
void OlderEntry::Enabled() {
    if (const Ref<Image> button = GetComponent<Image>()) SetPale(button, !IsOpen());
}
