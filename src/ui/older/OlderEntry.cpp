#include "ui/older/OlderEntry.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/older/OlderWindows.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(OlderEntry, Component, FIELDS(Story, Level, Window), ACTIONS())

void OlderEntry::Enabled() {
    const Ref<PC> own = OwnCharacter();
    const Ref<Image> button = GetComponent<Image>();
    if (!own || !button) return;
    const bool hasCome = Story == PastTheIsland  ? IsPastTheIsland()
                         : Story == FromTheStart ? true
                                                 : HasCome(static_cast<OlderStory>(Story));
    const bool hasLevel =
        own->level >= Level && !TextDataHolder::GetTextData_LevelLimitInfo().UILevelLimitCheck(Window);
    SetPale(button, !hasCome || !hasLevel);
}
